/*
 * Fills the popup that asks whether to put a title on the profile or take it off. One flag of the
 * title, IsSet, decides both the question and the id that the confirming button will send, so the
 * two can't disagree.
 */
#include "game/view/profile/UserTitleListParts.h"

#include "game/global/language/LocalizationManager.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::Profile {

PREFAB("Popup/UserTitleSelect/UserTitleSelectConfirmPopup", UserTitleSelectConfirmPopupView);

bool UserTitleSelectConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another type is refused before any widget has been touched.
  if (!initial) return false;
  constexpr int titles = static_cast<int>(ObjectType::typeUserTitle);
  const auto& title = initial->userTitleModel;
  const int id = title.master->userTitleMstId;
  userTitleSettingConfirmText->SetText(LocalizationManager::LocalizeScript(
      title.IsSet ? "以下の称号をプロフィールからはずしますか？" : "以下の称号をプロフィールに設定しますか？"));
  // A worn title is taken off by sending the reset id in place of its own. With id 12, the button
  // gets 12 if the title is not worn and ResetUserTitleMstId if it is. The popup goes along so
  // that the handler receives it with the id.
  userSetTitleButton->Set(title.IsSet ? Model::User::UserTitleSelectModel::ResetUserTitleMstId : id, Ref(this));
  objectPartView->SetData(titles, id, 0);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
  userTitleNameValueText->SetText(title.master->name);
  userTitleDetailValueText->SetText(title.master->detail);
  return true;
}

}  // namespace Varek::View::Profile
