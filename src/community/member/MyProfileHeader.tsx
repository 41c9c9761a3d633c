/*
 * Fills the bio slot of MemberAbout with either the folded bio and an edit button or the
 * BioEditor. Saving closes the editor and calls onProfileUpdate; the new text is not kept here but
 * arrives with the next profile.
 */
import { Pencil } from "lucide-react";
import { useLayoutEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import type { CommunityProfile } from "../../core/api/community/types";
import { Button } from "../../ui/Button/Button";
import { IconButton } from "../../ui/IconButton/IconButton";
import { BioEditor } from "./BioEditor";
import { MemberAbout } from "./MemberAbout";
import "./MemberAbout.css";
import "./MyProfileHeader.css";

interface MyProfileHeaderProps {
  profile: CommunityProfile;
  /** The bio was saved: the page reads the profile anew. */
  onProfileUpdate: () => void;
}

/** The signed-in member's own card, where the bio is edited. */
export function MyProfileHeader({ profile, onProfileUpdate }: MyProfileHeaderProps) {
  const { t } = useTranslation();
  const [isEditing, setIsEditing] = useState(false);
  // A missing bio becomes an empty string, which the editor takes as its text and FoldedBio shows
  // as an invitation to add one.
  const bio = profile.bio ?? "";
  return (
    <MemberAbout
      profile={profile}
      bio={
        isEditing ? (
          <BioEditor
            bio={bio}
            onCancel={() => setIsEditing(false)}
            onSaved={() => {
              setIsEditing(false);
              onProfileUpdate();
            }}
          />
        ) : (
          <div className="my-bio">
            <FoldedBio key={bio} bio={bio} />
            <IconButton label={t("common.edit")} onPress={() => setIsEditing(true)}>
              <Pencil className="icon" />
            </IconButton>
          </div>
        )
      }
    />
  );
}

/** Two lines of the bio; a longer one unfolds. */
function FoldedBio({ bio }: { bio: string }) {
  const { t } = useTranslation();
  const text = useRef<HTMLParagraphElement>(null);
  // Measured once, while folded, and kept. Unfolded, the text no longer overflows, so a new
  // measurement would take away the button that folds it again.
  const [isLong, setIsLong] = useState(false);
  const [isOpen, setIsOpen] = useState(false);

  // Runs before the browser paints, so the button does not appear late. The empty dependencies
  // suffice because key={bio} mounts the component anew for another text.
  useLayoutEffect(() => {
    const { scrollHeight = 0, clientHeight = 0 } = text.current ?? {};
    // The extra pixel allows for rounding: 41 against 40 does not count as long, 60 against 40
    // does. With an empty bio there is no paragraph, and 0 > 1 is false.
    setIsLong(scrollHeight > clientHeight + 1);
  }, []);

  if (!bio) return <p className="member__bio my-bio__empty">{t("community.profile.addYourBio")}</p>;
  return (
    <div className="my-bio__text">
      <p ref={text} className={`member__bio ${isOpen ? "" : "my-bio--folded"}`}>
        {bio}
      </p>
      {isLong && (
        <Button variant="tertiary" aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)}>
          {t(isOpen ? "community.profile.showLess" : "community.profile.showMore")}
        </Button>
      )}
    </div>
  );
}
