/*
 * Checks that a link given to the game leads to the right screen once, and only when the game is
 * ready to follow it. The fixture hands a link over while the game is paused and then resumes it.
 * A small test scene notes in a shared string which scene and id were asked for, without going
 * there.
 */
#include <gmock/gmock.h>

#include "engine/device/StartLink.h"
#include "engine/ui/Input.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/guild/GuildTopInitialData.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/util/url_scheme/UrlSchemeManager.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

std::string asked;

// Stays, and notes where it was to go.
class LinkScreen : public BaseController {
  using BaseController::OnTransitionSceneStart;
  void OnTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data, Callback<>, float) override {
    asked += sceneName;
    if (const auto* guild = data.As<Controller::Guild::GuildTopInitialData>())
      asked += std::to_string(guild->guildDataId);
    if (const auto* profile = data.As<Controller::Profile::ProfileTopInitialData>())
      asked += std::to_string(profile->userId);
  }
};
SCENE("LinkScreen", LinkScreen);

struct Links : PlayFixture {
  // The link is set between pause and resume, so the resume finds it. Without a link the call
  // shows whether an earlier one is followed again.
  void ComeBack(const char* link = nullptr) {
    Input::Handle(PauseEvent{true});
    if (link) StartLink::Set(link);
    Input::Handle(PauseEvent{false});
    Pass(1);
  }
  static bool IsLinkWaiting() { return UrlSchemeManager::Instance().CanDispatch(UrlSchemeType::TransitionScene); }
};

TEST_F(Links, EachOpensItsScreenOnceAndAMalformedOneNothing) {
  // An id that is no number reads as 0, and a value ends at a second equals sign, so uid=7=8 gives
  // 7. A repeated key or an escaped letter in the page name voids the link.
  const std::pair<const char*, const char*> cases[] = {
      {"game://viewpage?pagename=guildtop&gid=123", "GuildTop123"},
      {"game://viewpage/?flag&gid=x&pagename=guildtop#top", "GuildTop0"},
      {"game://viewpage?pagename=profiletop&uid=7=8", "ProfileTop7"},
      {"game://viewpage?pagename=profiletop", "ProfileTop1"},
      {"game://viewpage?pagename=gvgeventtop", "GvgEventTop"},
      {"game://viewpage?pagename=guildtop&gid=1&gid=2", ""},
      {"game://viewpage?pagename=guild%74op", ""},
      {"game://elsewhere?pagename=guildtop", ""},
      {"game://viewpage", ""},
      {"viewpage?pagename=guildtop", ""}};
  Start("LinkScreen");
  for (const auto& [link, screen] : cases) {
    ComeBack(link);
    // A link followed twice would leave its screen's name in the string twice.
    ComeBack();
    EXPECT_EQ(std::exchange(asked, {}), screen) << link;
  }
}

TEST_F(Links, OneWaitsWhileAMaskIsUp) {
  Start("LinkScreen");
  IEventMask::Instance()->Show(MaskType::Scene);
  ComeBack("game://viewpage?pagename=gvgeventtop");
  EXPECT_EQ(asked, "");
  IEventMask::Instance()->Hide(MaskType::Scene);
  Pass(1);
  EXPECT_EQ(asked, "GvgEventTop");
}

TEST_F(Links, ThatOfTheStartIsFollowedOnceAfterTheLogin) {
  StartLink::Set("game://viewpage?pagename=profiletop");
  Return();
  StartAtTitle();
  frameLength = 0.1;
  patience = 90;
  See("topStartParts");
  EXPECT_FALSE(IsLinkWaiting());
  TapAndGoOn("topStartParts");
  SeeScreen("ProfileTop");
  EXPECT_FALSE(IsLinkWaiting());
}

TEST_F(Links, OneWaitsFromAReturnToTheTitleUntilTheNextLogin) {
  Start("LinkScreen");
  // The mask keeps the link from being followed before the title is reached.
  IEventMask::Instance()->Show(MaskType::Scene);
  ComeBack("game://viewpage?pagename=gvgeventtop");
  BaseController::Instance()->OnTransitionSceneStart(SceneType::Login);
  See("topStartParts");
  ComeBack();
  // Joined, the two strings say both that the title is showing and that nothing was asked for.
  EXPECT_EQ(CurrentScreen() + asked, "Login");
  UrlSchemeManager::Instance().Enable();
  EXPECT_TRUE(IsLinkWaiting());
}

}  // namespace
}  // namespace Play
