/*
 * Runs the form for a new guild, from its opening data to the create button. SetData hands the
 * config to Initialize, which sets the limits, takes country 0 and leaves the language open. Later
 * picks come in through SetGuildFlag and SetGuildLanguage, which store the code and redraw it
 * together. On a click the button passes all four values and the popup to the handler, which can
 * answer through the error methods.
 */
#include "game/view/guild/configuration/GuildCreatingPopupParts.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/config/guild/GuildDefine.h"

namespace Varek::View::Guild {

PREFAB("Prefab/Varek/CommonPopup/GuildCreatingPopupParts", GuildCreatingPopupParts);

void GuildCreateButton::Execute(INotAffiliationGuildEventHandler& controller) {
  const auto popup = GetComponentInParent<GuildCreatingPopupParts>();
  controller.OnClickGuildCreateButton(popup->GuildName(), popup->GuildComment(), popup->GuildLanguageUserCode(),
                                      popup->GuildCountryCode(), popup);
}

// A complaint about a short name goes as soon as it is long enough.
void GuildCreatingPopupParts::OnCreate() {
  // Once a complaint has been set, it follows the length both ways: with a minimum of 3, "abc"
  // hides it and deleting back to "ab" shows it again. Length counts UTF-16 units, so an emoji
  // outside the basic plane counts as 2.
  guildNameInputField->onValueChanged.Add([this](const std::string&) {
    if (!guildNameErrorMessageText->GetText().empty())
      guildNameErrorMessageText->GetObject().SetActive(Utf16Length(GuildName()) < minGuildNameLength);
  });
}

// Data of another type returns false and leaves the popup untouched.
bool GuildCreatingPopupParts::SetData(const BaseInitialData& data) {
  const auto* config = data.As<Config::GuildConfigModel>();
  if (config) Initialize(*config);
  return config;
}

void GuildCreatingPopupParts::Initialize(const Config::GuildConfigModel& config) {
  SetMaxLength(config);
  minGuildNameLength = config.minGuildNameLength;
  SetGuildFlag(0, config.GuildCountryFlag);
  SetGuildLanguage(LanguageUserCode::UNKNOWN, true);
}

void GuildCreatingPopupParts::SetMaxLength(const Config::GuildConfigModel& config) {
  guildNameMaxCountText->SetText(GuildDefine::characterLimitText(config.maxGuildNameLength));
  guildCommentMaxCountText->SetText(GuildDefine::characterLimitText(config.maxGuildDescriptionLength));
  guildNameInputField->SetCharacterLimit(config.maxGuildNameLength);
  guildCommentInputField->SetCharacterLimit(config.maxGuildDescriptionLength);
}

void GuildCreatingPopupParts::SetGuildFlag(int code, const SpritePtr& flag) {
  guildCountryCode = code;
  guildCountryFlag->Show(code, flag);
}

// The initial call only puts the wording in place and leaves its visibility alone; later calls
// switch the message, shown for UNKNOWN and hidden for a real language. So an initial call must
// come first, or the message would open without this text.
void GuildCreatingPopupParts::SetGuildLanguage(LanguageUserCode code, bool isInitialize) {
  constexpr TextKey required{20407}, chooseOne{51725};  // "Any" would look like a choice
  guildLanguageUserCode = code;
  guildLanguageText->SetText(
      code == LanguageUserCode::UNKNOWN ? chooseOne() : LanguageUserCodeData::GetLanguageUserCodeName(code, true));
  if (isInitialize) {
    guildCountryCodeErrorMessageText->SetText(required());
  } else {
    OnOpenGuildCountryCodeErrorMessage(code != LanguageUserCode::UNKNOWN);
  }
}

void GuildCreatingPopupParts::OnOpenGuildCountryCodeErrorMessage(bool isCorrect) {
  guildCountryCodeErrorMessageText->GetObject().SetActive(!isCorrect);
}

void GuildCreatingPopupParts::OnOpenGuildNameCheckErrorMessage(const std::string& message) {
  guildNameErrorMessageText->SetText(message);
  guildNameErrorMessageText->GetObject().SetActive(true);
}

void GuildCreatingPopupParts::OnOpenGuildCommentCheckErrorMessage(const std::string& message) {
  guildCommentErrorMessageText->SetText(message);
  guildCommentErrorMessageText->GetObject().SetActive(true);
}

}  // namespace Varek::View::Guild
