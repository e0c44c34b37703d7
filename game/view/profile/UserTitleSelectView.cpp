/*
 * Fills one row of the title list. SetObjectView takes care of the picture and SetUI of the texts,
 * the mark and the buttons; neither relies on the other having run.
 */
#include "game/view/profile/UserTitleSelectView.h"

#include "game/model/common/ObjectModel.h"

namespace Varek::View::Profile {

void UserTitleSelectView::SetObjectView(const UserTitleModel& title) {
  constexpr int titles = static_cast<int>(ObjectType::typeUserTitle);
  // A row that already shows this title keeps its picture instead of building it again. The id is
  // compared only if the part holds a title view at all.
  if (objectPartView->GetView<UserTitleView>() && objectPartView->ObjectId() == title.master->userTitleMstId) return;
  objectPartView->SetData(titles, title.master->userTitleMstId, 0);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
}

void UserTitleSelectView::SetUI(const UserTitleModel& title) {
  userTitleNameText->SetText(title.master->name);
  userTitleDetailValueText->SetText(title.master->detail);
  // The mark and the reset button appear together, the set button in the opposite case, so one
  // button is visible at a time. Only that one is given the id below.
  userTitleSelectedIcon->GetObject().SetActive(title.IsSet);
  userTitleResetButton->GetObject().SetActive(title.IsSet);
  userTitleSetButton->GetObject().SetActive(!title.IsSet);
  (title.IsSet ? userTitleResetButton : userTitleSetButton)->Set(title.master->userTitleMstId);
}

}  // namespace Varek::View::Profile
