/*
 * Declares the form on which a guild is founded and its two buttons, one that asks the handler to
 * open it and one that submits it. The submit button reads the form through the public getters,
 * while answers come back through the setters and message methods. Name and comment live in their
 * input fields, but language and country are kept here as codes.
 */
#pragma once
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/global/language/LanguageUserCodeData.h"
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"
#include "game/view/common/language/FlagView.h"
#include "game/view/common/language/SelectFlagPopup.h"
#include "game/view/guild/configuration/GuildInputFields.h"

namespace Varek::Config {
class GuildConfigModel;
}

namespace Varek::View::Guild {

using EventHandler::Guild::INotAffiliationGuildEventHandler;

class ShowGuildCreatingPopupButton
    : public ClickButton<&INotAffiliationGuildEventHandler::OnClickShowGuildCreatingPopupButton> {};

// Not a ClickButton, because the handler needs the form's values along with the click, and Execute
// has to gather them first.
class GuildCreateButton : public BaseButton<INotAffiliationGuildEventHandler> {
  void Execute(INotAffiliationGuildEventHandler& controller) override;
};

// In which a player founds a guild. The screen judges what was written, and says here what is wrong with it.
//
//   config.GuildCountryFlag = co_await FlagAssetLoader::LoadFlagData(0);
//   OnShowPopup(GuildDefine::popupNameAsCreateGuild, config);
class GuildCreatingPopupParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;  // a GuildConfigModel
  void Initialize(const Config::GuildConfigModel& config);

  const std::string& GuildName() const { return guildNameInputField->GetText(); }
  // Falls back to the placeholder when blank, unlike GuildName(), which returns the field's text
  // as it stands.
  std::string GuildComment() const { return guildCommentInputField->Comment(); }
  int GuildLanguageUserCode() const { return static_cast<int>(guildLanguageUserCode); }
  int GuildCountryCode() const { return guildCountryCode; }

  void SetGuildFlag(int code, const SpritePtr& flag);  // 0: none
  void SetGuildLanguage(LanguageUserCode code, bool isInitialize);

  // Takes the verdict, not a text: true hides the message and false shows it.
  void OnOpenGuildCountryCodeErrorMessage(bool isCorrect);  // about the language
  void OnOpenGuildNameCheckErrorMessage(const std::string& message);
  void OnOpenGuildCommentCheckErrorMessage(const std::string& message);

 private:
  void OnCreate() override;
  void SetMaxLength(const Config::GuildConfigModel& config);

  WIRED(GuildNameInputField, guildNameInputField);
  WIRED(Text, guildNameMaxCountText);
  WIRED(Text, guildNameErrorMessageText);
  WIRED(GuildCommentInputField, guildCommentInputField);
  WIRED(Text, guildCommentMaxCountText);
  WIRED(Text, guildCommentErrorMessageText);
  WIRED(Text, guildLanguageText);
  WIRED(Bbs::BbsThreadListRefineButton, languageSelectButton);
  WIRED(Text, guildCountryCodeErrorMessageText);
  WIRED(Common::FlagView, guildCountryFlag);
  WIRED(SelectFlagButton, flagSelectButton);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(GuildCreateButton, createButton);

  LanguageUserCode guildLanguageUserCode{};
  int guildCountryCode{};
  // Kept because the listener on the name field runs after the config was passed in. Until
  // Initialize it is 0, and no name counts as too short.
  int minGuildNameLength{};
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildCreatingPopupParts;
using View::Guild::ShowGuildCreatingPopupButton;
}  // namespace Varek
