/*
 * Shows a dialog that gives the reasons for practising as a list of icon, title and text, followed
 * by a closing line. It keeps no state of its own: the caller decides through isOpen and hears of
 * a wish to close through onDismiss.
 */
import { ChartNoAxesColumn, CircleQuestionMark, Globe, ShieldCheck, Sparkles } from "lucide-react";
import { useTranslation } from "react-i18next";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "./PracticeInfoModal.css";

/**
 * Each reason is the React key and also part of two translation keys: "risk" reads
 * provingGrounds.welcome.whyPractice.risk.title and the same path ending in .text. A new entry
 * therefore needs both texts.
 */
const REASONS = [
  { reason: "risk", Icon: ShieldCheck },
  { reason: "ai", Icon: Sparkles },
  { reason: "realData", Icon: Globe },
  { reason: "skills", Icon: ChartNoAxesColumn },
] as const;

interface PracticeInfoModalProps {
  isOpen: boolean;
  onDismiss: () => void;
}

export default function PracticeInfoModal({ isOpen, onDismiss }: PracticeInfoModalProps) {
  const { t } = useTranslation();
  return (
    <ModalWrapper
      isOpen={isOpen}
      onDismiss={onDismiss}
      title={t("provingGrounds.intro.title")}
      modalName="practice-info-modal"
    >
      <section className="practice-info">
        <h3>
          <CircleQuestionMark className="icon" />
          {t("provingGrounds.welcome.whyPractice.title")}
        </h3>
        <ul>
          {REASONS.map(({ reason, Icon }) => (
            <li key={reason}>
              <Icon className="icon" />
              <h4>{t(`provingGrounds.welcome.whyPractice.${reason}.title`)}</h4>
              <p>{t(`provingGrounds.welcome.whyPractice.${reason}.text`)}</p>
            </li>
          ))}
        </ul>
      </section>
      <p>{t("provingGrounds.welcome.ready")}</p>
    </ModalWrapper>
  );
}
