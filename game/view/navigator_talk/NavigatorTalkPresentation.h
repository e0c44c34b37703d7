#pragma once
#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "game/util/CameraFilter.h"
#include "game/view/navigator_talk/ConversationViewParts.h"
#include "game/view/navigator_talk/NavigatorMotions.h"
#include "game/view/scenario/ScenarioEffects.h"

namespace Varek::View::NavigatorTalk {

// A curtain, or what a bundle brings in its place.
class NavigatorTalkBackgroundParts : public Component {
 public:
  void SetBackground(const Ptr<Prefab>& backgroundAsset);

 private:
  WIRED(SceneObject, CurtainVersionParts);
  WIRED(SceneObject, AssetBundleVersionParts);
};

// All that is seen of a talk, from the back to the front.
class NavigatorTalkPresentation : public Component {
 public:
  static constexpr int loadingOpeningNavigatorTalkMstId = 6;
  // In front of header and footer and of the guides' mask, and behind popups.
  static constexpr Layer layer = Layer::FooterUI;
  static constexpr int order = 100;

  void SetBackGroundImage(const NavigatorTalkMstModel& navigatorTalkMst, const Ptr<Prefab>& bgAsset);
  void DestroyBackground() { navigatorTalkBackgroundParts->GetObject().SetActive(false); }
  void SetFilter(Model::NavigatorTalk::MaterialType matType);
  void Disappear();

  void EffectInit(int navigatorTalkStoryMstId, const Ptr<Prefab>& effectObject);
  Routine EffectOnConversation(int navigatorTalkStoryMstId);
  Routine FadeOutOnConversation(int navigatorTalkStoryMstId);
  bool isCancelFadeoutOnConversation = false;

  // Of an image or a text.
  static Tween StartFade(Graphic& target, float startValue, float endValue, double duration, Ease ease);
  Tween FadeToBlack(double duration, Ease ease) { return StartFade(*fadeImage, fadeImage->Alpha(), 1, duration, ease); }

  WIRED(Image, backGroundMask);
  WIRED(NavigatorTalkBackgroundParts, navigatorTalkBackgroundParts);
  WIRED(NavigatorMotions, motions);
  WIRED(Button, navigatorNextTalkButton);
  WIRED(ConversationViewParts, conversationViewParts);
  WIRED(Button, navigatorTalkSkipButton);
  WIRED(Button, navigatorTalkNextButton);
  WIRED(ScenarioEffectExtension, scenarioEffectExtension);
  WIRED(Image, fadeImage);

 private:
  struct EffectInfo {
    int navigatorTalkStoryMstId{};
    Ref<SceneObject> object;
  };

  WIRED_SELF(Util::CameraFilter, cameraFilter);
  std::vector<EffectInfo> effectInfoList;
};

}  // namespace Varek::View::NavigatorTalk
