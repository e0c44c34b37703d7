/*
 * Fills the read-only pages of a guild's settings from its model and shows the buttons for editing
 * only to those with authority. Each Initialize() writes a whole page. The smaller setters renew a
 * single value, so that a page can follow one changed setting without being filled again. Two
 * things don't come with Initialize(): the flag's picture and the line about the battle button,
 * which callers supply separately.
 */
#include "game/view/guild/configuration/GuildConfigurationParts.h"

#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Guild {

namespace {

constexpr TextKey recruiting{919482}, notRecruiting{919483}, atOnce{919219}, byApproval{919218};

void Show(Component& part, bool isShown) { part.GetObject().SetActive(isShown); }

}  // namespace

void BasicConfiguration::Initialize(const GuildModel& guildModel) {
  guildBasicInformation->Initialize(guildModel);
  guildTitlePartsView->Initialize(guildModel);
  // Settles just the button here; the picture arrives through SetFlag().
  guildFlagPartsView->ShowButtonFor(guildModel);
  Show(*basicConfigurationButton, guildModel.HaveAuthority());
}

void SubScriptionConfiguration::Initialize(const GuildModel& guildModel) {
  const auto& guild = guildModel.GuildDataModel();
  SetAutoJoinAcceptValueText(guild.IsAutoJoinAccept());
  SetSubScriptionMemberValueText(guild.isRecruit);
  guildStyleInformation->SetSubScriptionConfigurationView(guildModel);
  guildSubScriptionCommentValueText->SetText(WithoutEffect(guild.SubscriptionComment()));
  Show(*subScriptionConfigurationButton, guildModel.HaveAuthority());
  Show(*guildLanguageSelectButton, guildModel.HaveAuthority());
  // The model holds the language as a plain number, and the cast doesn't check that it names a
  // known one.
  SetGuildLanguage(static_cast<Quarn::LanguageUserCode>(guild.guildLanguageUserCode));
}

void SubScriptionConfiguration::SetAutoJoinAcceptValueText(bool isAutoJoinAccept) {
  // The keys are called here, not stored as strings, so the wording is looked up each time the
  // text is set.
  autoJoinAcceptValueText->SetText(isAutoJoinAccept ? atOnce() : byApproval());
}

void SubScriptionConfiguration::SetSubScriptionMemberValueText(bool isRecruit) {
  subScriptionMemberValueText->SetText(isRecruit ? recruiting() : notRecruiting());
}

// Keeps the code beside the name, because LanguageUserCode() must give back a value and the label
// holds only words.
void SubScriptionConfiguration::SetGuildLanguage(Quarn::LanguageUserCode code) {
  languageUserCode = code;
  guildLanguage->SetText(LanguageUserCodeData::GetLanguageUserCodeName(code, false));
}

// Leaves gvgPushCallButtonConfigurationValueText alone, as that choice isn't read from the guild
// model here; it needs the setter below.
void GvgPushCallConfiguration::Initialize(const GuildModel& guildModel) {
  gvgPushCallCommentValueText->SetText(WithoutEffect(guildModel.GuildDataModel().GvgPushCallComment()));
  Show(*gvgPushCallConfigurationButton, guildModel.HaveAuthority());
}

void GvgPushCallConfiguration::SetGvgPushCallButtonConfigurationValueText(bool isGvgPushCall) {
  constexpr TextKey shown{21242}, notShown{21243};
  gvgPushCallButtonConfigurationValueText->SetText(isGvgPushCall ? shown() : notShown());
}

}  // namespace Varek::View::Guild
