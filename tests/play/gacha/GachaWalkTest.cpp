#include "game/controller/gacha/GachaAnimationController.h"
#include "game/data/gacha/GachaStoredValues.h"
#include "standin/Guides.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;
using InitialData = GachaAnimationController::InitialData;

struct GachaWalk : PlayFixture {
  const std::string top = "gachaTopBannerScrollView/scrollRect/content",
                    behind = "gachaStepupBannerScrollView/scrollRect/content";

  void Open(const InitialData& data = {}) { Start("GachaAnimation", data); }
  static GachaAnimationController& Screen() {
    return dynamic_cast<GachaAnimationController&>(*BaseController::Instance());
  }
  static InitialData Saved() {
    const BaseInitialData entry = BaseController::GetCurrentSceneInitialData();
    const auto* data = entry.As<InitialData>();
    return data ? *data : InitialData();
  }
  static std::string SavedPage() {
    const InitialData data = Saved();
    return fmt::format("{} {} {}", data.gachaSeriesMstId, data.bannerMstId, data.reservedBannerMstId);
  }
  void TapBanner(int gachaSeriesMstId, const std::string& list) {
    const auto view = list == top
                          ? Screen().gachaTransitionView->GachaTopPageView()->GachaTopBannerScrollView()
                          : Screen().gachaTransitionView->GachaTopPageView()->GachaStepupBannerScrollView();
    const auto group = view->GetBannerView(gachaSeriesMstId)->GetObject().Parent();
    Tap(fmt::format("{}#{}/bannerButton", list, group->SiblingIndex()));
  }
};

TEST_F(GachaWalk, FromTheFooterThroughItsPagesAndHome) {
  Start();
  Tap("footerButtonViewList#4");
  SeeScreen("GachaAnimation");
  See(top);
  Shot("banners");
}

}  // namespace
}  // namespace Play
