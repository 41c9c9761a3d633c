/*
 * A form field for one attachment, whose file is held by the parent: the field shows `file` and
 * reports changes through onChange. Dropped and picked files both pass through the same check
 * before they are reported. The drop zone surrounds both states, so dropping another file on a
 * kept one replaces it.
 */
import { FileText, Trash2, Upload } from "lucide-react";
import { Button } from "react-aria-components/Button";
import { DropZone } from "react-aria-components/DropZone";
import { FileTrigger } from "react-aria-components/FileTrigger";
import { useTranslation } from "react-i18next";
import { useFileAddress } from "../../core/useFileAddress";
import { IconButton } from "../IconButton/IconButton";
import { ATTACHMENT_TYPES, fileSizeText, isAccepted } from "./attachment";
import "./AttachmentField.css";

interface AttachmentFieldProps {
  file?: File;
  /**
   * Called without a file when the user removes the kept one.
   */
  onChange: (file?: File) => void;
}

/** Takes one file, chosen or dropped. What is too large or of another kind leaves it as it was. */
export function AttachmentField({ file, onChange }: AttachmentFieldProps) {
  const { t } = useTranslation();
  // Both ways in end here. A cancelled choice or a refused file calls nothing, so the parent keeps
  // what it had.
  const take = (offered?: File | null) => offered && isAccepted(offered) && onChange(offered);
  return (
    <DropZone
      className="attachment"
      onDrop={async ({ items }) => {
        // Dragged text and folders are passed over. Of several files just the first is tried, even
        // if it is then refused.
        const dropped = items.find((item) => item.kind === "file");
        // With no file among the items, this hands on undefined, which is ignored.
        take(await dropped?.getFile());
      }}
    >
      {file ? (
        <div className="attachment__area attachment__area--kept">
          <Preview file={file} />
          <span>
            <bdi>{file.name}</bdi>
            <small className="figure">{fileSizeText(file.size)}</small>
          </span>
          <IconButton label={t("community.community.delete")} onPress={() => onChange(undefined)}>
            <Trash2 className="icon" />
          </IconButton>
        </div>
      ) : (
        <FileTrigger acceptedFileTypes={ATTACHMENT_TYPES} onSelect={(files) => take(files?.[0])}>
          <Button className="attachment__area">
            <Upload className="icon" />
            <span>
              {t("dispute.form.dragDrop")} {t("dispute.form.or")} <u>{t("dispute.form.upload")}</u>{" "}
              {t("dispute.form.yourFile")}
            </span>
          </Button>
        </FileTrigger>
      )}
    </DropZone>
  );
}

function Preview({ file }: { file: File }) {
  // The hook has to run on every render, so other kinds pass undefined rather than skip it; they
  // show the file icon.
  const address = useFileAddress(file.type.startsWith("image/") ? file : undefined);
  return address ? <img src={address} alt="" /> : <FileText className="icon" />;
}
