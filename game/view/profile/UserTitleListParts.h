/*
 * Declares the list of titles and the popup that confirms a choice from it. The list gives its
 * base class a row prefab, the titles and a function that fills one row. The popup takes a single
 * title as its initial data and passes the outcome on through its own button.
 */
#pragma once
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/guild_title/TitleListParts.h"
#include "game/view/profile/UserTitleSelectView.h"

namespace Varek::View::Profile {

class UserTitleListParts : public View::GuildTitle::TitleListParts {
 public:
  // The function given to Show sets up a row completely, the picture first and then texts and
  // buttons, so a row needs no further call.
  void Initialize(const Model::User::UserTitleSelectModel& model) {
    Show(userTitleListPrefab, model.UserTitleModelList(), [](UserTitleSelectView& row, const UserTitleModel& title) {
      row.SetObjectView(title);
      row.SetUI(title);
    });
  }

 private:
  WIRED_TEMPLATE(UserTitleSelectView, userTitleListPrefab);
};

// Asks whether to wear a title, or to take it off.
class UserTitleSelectConfirmPopupView : public PopupView {
 public:
  struct InitialData {
    // Its IsSet must be up to date when the popup opens, as SetData derives the question and the
    // id to send from it.
    UserTitleModel userTitleModel;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, userTitleNameValueText);
  WIRED(Text, userTitleDetailValueText);
  WIRED(Text, userTitleSettingConfirmText);
  WIRED(UserSetTitleButton, userSetTitleButton);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::Profile

namespace Varek {
using View::Profile::UserTitleListParts;
using View::Profile::UserTitleSelectConfirmPopupView;
}  // namespace Varek
