/*
 * Shows the guild's tactics text on its board and lets it be rewritten on a panel. Both sides are
 * filled from the same stored description and use the same configured limit. The write button
 * hands the panel's text to the handler along with the panel object.
 */
#include "game/view/guild/configuration/TacticsDescriptionParts.h"

#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Guild {

static int Limit() { return GuildModel::GuildConfigModel().maxTacticsDescriptionLength; }

void GuildWriteTacticsDescriptionButton::Execute(IGuildTacticsDescriptionEventHandler& controller) {
  const auto parts = GetComponentInParent<TacticsPostingCommentParts>();
  controller.OnClickWriteTacticsDescriptionButton(parts->PostingComment(), &parts->Panel());
}

void TacticsDescriptionInputParts::Initialize(const GuildTacticsDescriptionModel& model) {
  const std::string& text = model.guildModel->GuildDataModel().tacticsDescription;
  // Without authority the text can be read, but the entry button is hidden.
  entryButton->GetObject().SetActive(model.guildModel->HaveAuthority());
  tacticsDescriptionInputFieldText->SetText(WithoutEffect(text));
  // Counted from the stored text, not from what WithoutEffect returned for display.
  tacticsDescriptionCharacterCountValueText->SetText(
      CountedInputField::CountText(text, Limit(), CountedInputField::Caution::Empty));
}

void TacticsPostingCommentParts::OnCreate() {
  const auto& field = postingCommentParts->postingCommentInputField;
  // field refers to the panel's own member, so the captured reference outlasts this function.
  field->onEndEdit.Add([&field](const std::string& text) { field->SetText(Trim(text)); });
  OnClosePostingCommentParts();
}

void TacticsPostingCommentParts::Initialize(const GuildModel& guildModel) {
  const auto& field = postingCommentParts->postingCommentInputField;
  field->SetCharacterLimit(Limit());
  field->SetText(guildModel.GuildDataModel().tacticsDescription);
}

std::string TacticsPostingCommentParts::PostingComment() const {
  const auto& field = postingCommentParts->postingCommentInputField;
  return Trim(field->GetText()).empty() ? field->Placeholder()->GetText() : field->GetText();
}

}  // namespace Varek::View::Guild
