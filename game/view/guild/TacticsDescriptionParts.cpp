/*
 * Shows a guild's tactics text with a count of its length, and runs the panel in which it is
 * edited. Both views take the text from the guild's data and build their counter with CountOf().
 * While someone types, the field's change event renews the counter; when they leave the field, the
 * text is trimmed. The write button then fetches the result through PostingComment().
 */
#include "game/view/guild/TacticsDescriptionParts.h"

#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Guild {

namespace {

int Limit() { return GuildModel::GuildConfigModel().maxTacticsDescriptionLength; }

// The caution colour marks an empty text, not a long one: with a limit of 200, an empty text gives
// a coloured 0 followed by " / 200". Lengths are in UTF-16 units, so an emoji outside the basic
// plane counts as two.
std::string CountOf(const std::string& text, const std::string& normalColour, const std::string& cautionColour) {
  return Format("<color={0}>{1}</color> / {2}", text.empty() ? cautionColour : normalColour,
                ToStringExtand::ToStringWithComma(Utf16Length(text)), ToStringExtand::ToStringWithComma(Limit()));
}

}  // namespace

void GuildWriteTacticsDescriptionButton::Execute(IGuildTacticsDescriptionEventHandler& controller) {
  // The button has to lie beneath a TacticsPostingCommentParts in the scene, for the result is
  // used without a test.
  const auto parts = GetComponentInParent<TacticsPostingCommentParts>();
  controller.OnClickWriteTacticsDescriptionButton(parts->PostingComment(), &parts->Panel());
}

void TacticsDescriptionInputParts::Initialize(const GuildTacticsDescriptionModel& model) {
  const std::string& text = model.guildModel->GuildDataModel().tacticsDescription;
  entryButton->GetObject().SetActive(model.guildModel->HaveAuthority());
  tacticsDescriptionInputFieldText->SetText(WithoutEffect(text));
  // Counts the stored text, not the one shown, which WithoutEffect() may have changed.
  tacticsDescriptionCharacterCountValueText->SetText(CountOf(text, normalTextColor, cautionTextColor));
}

void TacticsPostingCommentParts::OnCreate() {
  const auto& field = postingCommentParts->postingCommentInputField;
  field->onValueChanged.Add([this](const std::string& text) { ShowCharacterCount(text); });
  field->onEndEdit.Add([&field](const std::string& text) { field->SetText(Trim(text)); });
  OnClosePostingCommentParts();
}

void TacticsPostingCommentParts::Initialize(const GuildModel& guildModel) {
  const auto& field = postingCommentParts->postingCommentInputField;
  const std::string& text = guildModel.GuildDataModel().tacticsDescription;
  // The limit goes in before the text, so that the field takes the text under the current limit.
  // The counter is then set by hand and doesn't depend on the field reporting this change.
  field->SetCharacterLimit(Limit());
  field->SetText(text);
  ShowCharacterCount(text);
}

void TacticsPostingCommentParts::ShowCharacterCount(const std::string& text) {
  postingCommentParts->characterCountValueText->SetText(CountOf(text, normalTextColor, cautionTextColor));
}

std::string TacticsPostingCommentParts::PostingComment() const {
  const auto& field = postingCommentParts->postingCommentInputField;
  // A text of nothing but blanks counts as empty and yields the placeholder's text. Anything else
  // is returned as it stands in the field, since trimming is left to onEndEdit.
  return Trim(field->GetText()).empty() ? field->Placeholder()->GetText() : field->GetText();
}

}  // namespace Varek::View::Guild
