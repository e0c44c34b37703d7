/*
 * Opens the achievements for a signed-in player, or else starts the sign-in and then redraws the
 * button's icons.
 */
#include "game/view/tips/MenuButtonView.h"

#include "engine/device/Preferences.h"
#include "framework/social/KorvoSocial.h"

namespace Varek::View::Tips {

using Korvo::KorvoSocial;

void MenuButtonView::OnClickAchievement() {
  if (KorvoSocial::IsAuthenticated()) return KorvoSocial::ShowAchievements();
  Preferences::Delete("GameServiceFirstRun");
  // The answer can come after the menu is gone, so the view is held by a Ref and tested, while the
  // preference is stored either way.
  KorvoSocial::Authenticate([view = Ref(this)](bool isSignedIn) {
    if (isSignedIn) Preferences::SetInt("GPGSAutoLogin", 1);
    if (view) view->ShowSignIn();
  });
}

void MenuButtonView::ShowSignIn() {
  achievementButton->GetObject().SetActive(KorvoSocial::IsAvailable());
  achievementButton->gamesControllerIconLoggedIn->GetObject().SetActive(KorvoSocial::IsAuthenticated());
  achievementButton->gamesControllerIconLoggedOut->GetObject().SetActive(!KorvoSocial::IsAuthenticated());
}

}  // namespace Varek::View::Tips
