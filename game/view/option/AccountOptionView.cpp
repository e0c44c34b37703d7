/*
 * Shows which kind of account the player is signed in with and offers the buttons that suit it.
 * The number of the account type gives both the label and the choice between linking on one side
 * and unregistering or logging out on the other. A separate button leads to the login scene.
 */
#include "game/view/option/AccountOptionView.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Option {

static constexpr int guest = 9999;

static std::string LabelOf(int memType) {
  switch (memType) {
    case 101: return "<color=#3B5998>FaceBook</color>";
    case 102: return "<color=#1da1f2>Twitter</color>";
    case 103:
      return "<color=#4285F4>G</color><color=#DB4437>o</color><color=#F4B400>o</color><color=#4285F4>g</color>"
             "<color=#0F9D58>l</color><color=#DB4437>e</color>";
    case 1001: return "Development";
    case guest: return "Guest";
    // An unlisted type shows its bare number and counts as linked: 55 gives the label "55" and the
    // buttons to unregister and log out.
    default: return std::to_string(memType);
  }
}

void AccountOptionView::SetUI(int memType) {
  LoginInfo->SetText(LabelOf(memType));
  SetButtonLinkedState(memType != guest);
}

void AccountOptionView::SetButtonLinkedState(bool linked) {
  AccountLinkButton->GetObject().SetActive(!linked);
  UnregisterButton->GetObject().SetActive(linked);
  LogoutButton->GetObject().SetActive(linked);
}

void GotoTitleComponent::OnCreate() {
  onClick.Add(OnClick_GotoTitle);
  // Being hidden is its starting state, set after the click is wired up, so showing the object is
  // enough to make it work.
  GetObject().SetActive(false);
}

void GotoTitleComponent::OnClick_GotoTitle() { CurrentScreen::GoTo(SceneType::Login); }

}  // namespace Varek::View::Option
