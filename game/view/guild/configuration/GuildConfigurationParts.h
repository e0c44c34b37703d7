/*
 * Declares three pages of settings and the buttons that open popups from them. A page is filled
 * from a GuildModel by Initialize() and keeps no pointer to it, so a changed guild has to be
 * passed in again. The buttons carry the name of a popup and hand it to the event handler, which
 * is left to open it.
 */
#pragma once
#include "game/event_handler/guild/GuildSettingsEvents.h"
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"
#include "game/view/guild/GuildInformation.h"
#include "game/view/guild_title/GuildTitlePopup.h"

// What the guild's settings show under their tabs. All members read it; the buttons are for who may change it.
namespace Varek::View::Guild {

// Opens the popup whose name its scene data gives.
template <auto Operation>
class GuildConfigurationPopupButton : public BaseButton<IGuildConfigurationEventHandler> {
 public:
  // Replaces the name from the scene data; the next tap uses the new one.
  void SetPagePopUpName(std::string value) { pagePopUpName = std::move(value); }

 private:
  AUTHORED(std::string, pagePopUpName);
  // Operation is a pointer to a member of the handler, fixed at compile time. A new kind of button
  // needs only another handler method and a derived class like the two below.
  void Execute(IGuildConfigurationEventHandler& controller) override { (controller.*Operation)(pagePopUpName); }
};
// A class of its own rather than an alias, which gives the scene a distinct component type to
// wire.
class ShowGuildConfigurationPopupButton
    : public GuildConfigurationPopupButton<&IGuildConfigurationEventHandler::OnClickShowConfigurationPopup> {};
class ShowGvgPushCallCommentPopupButton
    : public GuildConfigurationPopupButton<&IGuildConfigurationEventHandler::OnClickShowGvgPushCallCommentPopup> {};

class BasicConfiguration : public Component {
 public:
  void Initialize(const GuildModel& guildModel);
  // Separate from Initialize() because the sprite may be at hand later than the guild's data. It
  // takes the guild again, as the page hasn't kept it.
  void SetFlag(const GuildModel& guildModel, const SpritePtr& flag) {
    guildFlagPartsView->Initialize(guildModel, flag);
  }

 private:
  WIRED(GuildBasicInformation, guildBasicInformation);
  WIRED(ShowGuildConfigurationPopupButton, basicConfigurationButton);
  WIRED(GuildFlagPartsView, guildFlagPartsView);
  WIRED(GuildTitlePartsView, guildTitlePartsView);
};

class SubScriptionConfiguration : public Component {
 public:
  // Also sets the language, so LanguageUserCode() is meaningful from here on.
  void Initialize(const GuildModel& guildModel);
  void SetAutoJoinAcceptValueText(bool isAutoJoinAccept);
  void SetSubScriptionMemberValueText(bool isRecruit);
  void SetGuildLanguage(Quarn::LanguageUserCode code);
  // The code last given to SetGuildLanguage(), whether by Initialize() or by a later choice.
  Quarn::LanguageUserCode LanguageUserCode() const { return languageUserCode; }

 private:
  WIRED(Text, subScriptionMemberValueText);
  WIRED(Text, autoJoinAcceptValueText);
  WIRED(GuildStyleInformation, guildStyleInformation);
  WIRED(Text, guildSubScriptionCommentValueText);
  WIRED(ShowGuildConfigurationPopupButton, subScriptionConfigurationButton);
  WIRED(Text, guildLanguage);
  WIRED(Bbs::BbsThreadListRefineButton, guildLanguageSelectButton);
  // Zero until a guild or a choice sets it.
  Quarn::LanguageUserCode languageUserCode{};
};

// How the guild is called to battle.
class GvgPushCallConfiguration : public Component {
 public:
  void Initialize(const GuildModel& guildModel);
  void SetGvgPushCallButtonConfigurationValueText(bool isGvgPushCall);  // whether battles have a button for it

 private:
  // Not touched by Initialize(); it shows what the scene holds until its setter is called.
  WIRED(Text, gvgPushCallButtonConfigurationValueText);
  WIRED(Text, gvgPushCallCommentValueText);
  WIRED(ShowGvgPushCallCommentPopupButton, gvgPushCallConfigurationButton);
};

}  // namespace Varek::View::Guild
