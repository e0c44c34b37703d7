/*
 * Declares a row of the title list and the two kinds of button used in choosing a title. A row's
 * button sends its title's id to the screen's handler, which is the request to confirm. The button
 * that confirms sends an id together with its popup. Both buttons only store what Set gave them
 * and pass it on when pressed.
 */
#pragma once
#include "game/event_handler/profile/IProfileEventHandler.h"
#include "game/model/user/UserTitleModel.h"
#include "game/view/common/object/ObjectPartView.h"

namespace Varek::View::Profile {

using Common::PopupView;
using Model::User::UserTitleModel;

// Used for setting and for resetting alike: the message carries just the title's id and not which
// of the two was pressed.
class UserSelectTitleConfirmPopupButton : public BaseButton<IUserTitleSelectEventHandler> {
 public:
  void Set(int userTitleMstId) { userTitlMstId = userTitleMstId; }

 private:
  void Execute(IUserTitleSelectEventHandler& controller) override {
    controller.OnClickUserSelectTitleConfirmPopupButton(userTitlMstId);
  }

  int userTitlMstId{};
};

// Confirms a choice: the title to wear, or none.
class UserSetTitleButton : public BaseButton<IUserSetTitleEventHandler> {
 public:
  // Call it before the button can be pressed, since Execute sends whatever was stored last. The id
  // may also be the one that stands for wearing no title.
  void Set(int userTitleMstId, Ref<PopupView> popup) {
    userTitlMstId = userTitleMstId;
    popupView = popup;
  }

 private:
  void Execute(IUserSetTitleEventHandler& controller) override {
    controller.OnClickUserSetTitleButton(userTitlMstId, popupView);
  }

  int userTitlMstId{};
  Ref<PopupView> popupView;
};

// A row of the list of titles.
class UserTitleSelectView : public Component {
 public:
  void SetObjectView(const UserTitleModel& title);
  void SetUI(const UserTitleModel& title);

 private:
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, userTitleNameText);
  WIRED(Text, userTitleDetailValueText);
  WIRED(Image, userTitleSelectedIcon);
  // These two share a type and differ in when SetUI shows them.
  WIRED(UserSelectTitleConfirmPopupButton, userTitleSetButton);
  WIRED(UserSelectTitleConfirmPopupButton, userTitleResetButton);
};

}  // namespace Varek::View::Profile

namespace Varek {
using View::Profile::UserSelectTitleConfirmPopupButton;
using View::Profile::UserSetTitleButton;
using View::Profile::UserTitleSelectView;
}  // namespace Varek
