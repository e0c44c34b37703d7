/*
 * Fills the popups for changing the name and the comment. Both take their starting text and an
 * error message from InitialData and refuse other data. The name popup also compares the player's
 * crystals with the price and blocks the OK button when they don't suffice.
 */
#include "game/view/profile/ProfileEditPopups.h"

#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "game/config/profile/ProfileConfig.h"
#include "game/global/ToStringExtand.h"
#include "game/model/user/UserModel.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Profile {

using Config::Profile::ProfileConfig;

PREFAB("Popup/ProfileTop/UserNameEditPopupParts", UserNameEditPopupParts);
PREFAB("Popup/ProfileTop/UserCommentEditPopupParts", UserCommentEditPopupParts);

static std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

// An empty text hides the message, so this also serves to clear it.
void ProfileTextPopup::SetErrorMessage(const std::string& text) {
  Card::ShowPart(errorMessage, !text.empty());
  errorMessage->SetText(text);
}

void UserNameEditPopupParts::OnCreate() {
  userNameInputField->onValueChanged.Add({this, &UserNameEditPopupParts::UserNameOnValueChange});
}

void UserNameEditPopupParts::UserNameOnValueChange(const std::string& text) {
  // Trims before cutting, so spaces at the front don't use up the allowed length. The result
  // replaces what was typed.
  userNameInputField->SetText(Substring(Trim(text), 0, ProfileConfig::UserNameLength));
}

bool UserNameEditPopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // With 25 crystals and a price of 10, 15 remain and the change is allowed. With 7 the result is
  // -3: the popup shows 0, and OK is blocked. Exactly 10 is enough.
  const int crystals = UserModel::Coin(), after = crystals - useCrystal;
  isCanUpdateName = after >= 0;
  userNameInputField->SetText(initial->userName);
  useCrystalText->SetText(Format(Words("魔晶石を{0}個使用して\n名前を変更することができます"), useCrystal));
  currentCrystalValueText->SetText(ToStringExtand::ToStringWithComma(crystals));
  afterCrystalValueText->SetText(ToStringExtand::ToStringWithComma(std::max(after, 0)));
  // The shortage takes precedence over the message that was passed in, which is then not shown.
  SetErrorMessage(isCanUpdateName ? initial->errorMessage : Words("魔晶石が足りません。"));
  okButton->SetInteractable(isCanUpdateName);
  return true;
}

// A comment costs nothing, so there is no balance to check and OK stays as it is.
bool UserCommentEditPopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  SetErrorMessage(initial->errorMessage);
  userCommentInputField->SetText(initial->userComment);
  return true;
}

}  // namespace Varek::View::Profile
