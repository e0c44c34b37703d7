#pragma once
#include "engine/stage/Camera.h"
#include "game/view/common/prize/ResultJobReleaseView.h"
#include "game/view/gacha/GachaTransitionView.h"
#include "game/view/gacha/animation/GachaConversationView.h"
#include "game/view/gacha/result/GachaResultView.h"
#include "game/view/gacha/step_up/GachaStepupLapBonusResultEffectView.h"

namespace Varek::View::Gacha {

// Where draws are presented, and what they are seen through. It stands on the stage, beside the screen's canvas.
struct GachaStage : Component {
  WIRED(SceneObject, gachaAnimationBeforeResultParent);
  WIRED(SceneObject, gachaAnimationResultParent);
  WIRED_OPTIONAL(SceneObject, recycleGachaAnimationResultParent);
  WIRED(Camera, frontCamera);
  WIRED(Camera, upperFrontCamera);  // also needed for recycling
  WIRED(Camera, cutinSpriteCamera);
};

// The root of the gacha's scene: the places and cameras of a draw's presentation, the bar over the pages, and the pages
// once the screen has made them. What touches several of them at once is done here. On a tall screen the presentation
// stands farther away, so that it is as wide as on any other.
class GachaGeneralView : public Component {
 public:
  using SeriesPtr = GachaTransitionView::SeriesPtr;
  using ModelPtr = GachaTransitionView::ModelPtr;
  using MastersPtr = GachaTransitionView::MastersPtr;

  // A banner was chosen: in the list of steps; in the first list, with further banners or with steps behind it.
  void OnGachaBannerClick(const Ref<GachaBannerView>& gachaBannerView);
  void PrepareBannerToStepupTransition(const Ref<GachaBannerView>& gachaBannerView);
  void PrepareBannerToStepupPickupTransition(const Ref<GachaBannerView>& gachaBannerView);
  // Back to the banners.
  void ReturnToStepupBanner();
  void ReturnToTopBanner();
  void OnGachaPickupReturnButtonClick();
  // To the next page.
  void InitPickup(const SeriesPtr& currentGachaSeriesModel, const ModelPtr& gachaModel,
                  const MastersPtr& gachaMstContainer);
  void InitStepup();  // the list of steps has been filled
  void PrepareStepupToPickupTransition(const SeriesPtr& currentGachaSeriesModel, const ModelPtr& gachaModel,
                                       const MastersPtr& gachaMstContainer);
  void PickupToResult();

  // The bonus of a lap, after a draw.
  void DisplayLapBonusPopup(const std::string& lapBonusText, const SpritePtr& sprite, SceneObject& parent,
                            Callback<> callback, const Ref<Camera>& orthographicPopupPartsCamera = {});
  void CloseLapBonusPopup(Callback<> callback = {});
  void SetStepupGachaBonusResultJobReleaseView(const Ptr<CharacterModel>& characterModel, SceneObject& popupParts);
  void CloseStepupGachaBonusResultJobReleaseView();
  bool IsStepupGachaBonusResultJobReleaseViewDisplay() const;
  // It may begin with the job that it has released.
  bool IsBonusShown() const {
    return gachaStepupLapBonusResultEffectView || IsStepupGachaBonusResultJobReleaseViewDisplay();
  }

  void SetRecycleGachaCamera(bool enable);
  // Widens a camera's view on a tall screen. Without a camera nothing happens.
  static void SetCameraFieldOfView(const Ref<Camera>& cameraToSet);

  Ref<Gacha::GachaTransitionView> GachaTransitionView() const { return gachaTransitionView; }
  void SetGachaTransitionView(const Ref<Gacha::GachaTransitionView>& value);  // which then lies below the bar
  SceneObject& GachaAnimationBeforeResultParent() const { return *stage->gachaAnimationBeforeResultParent; }
  SceneObject& GachaAnimationResultParent() const { return *stage->gachaAnimationResultParent; }
  Ref<SceneObject> RecycleGachaAnimationResultParent() const {  // or none
    return stage->recycleGachaAnimationResultParent;
  }
  Ref<GachaResultView> GachaResultViewPrefab() const { return gachaResultViewPrefab; }
  Ref<Gacha::GachaConversationView> GachaConversationView() const { return gachaConversationView; }
  Ref<Gacha::GachaPageSubjectView> GachaPageSubjectView() const { return gachaPageSubjectView; }
  const std::vector<std::string>& PopupNameList() const { return popupNameList; }
  Ref<Camera> FrontCamera() const { return stage->frontCamera; }
  Ref<Camera> CutinSpriteCamera() const { return stage->cutinSpriteCamera; }
  Ref<Gacha::GachaStepupLapBonusResultEffectView> GachaStepupLapBonusResultEffectView() const {  // or none
    return gachaStepupLapBonusResultEffectView;
  }

 protected:
  void OnCreate() override;
  void OnEnable() override { stage->GetObject().SetActive(true); }
  void OnStart() override;
  void OnUpdate() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  void MoveResultsAway(float factor);

  WIRED(GachaStage, stage);
  WIRED(Gacha::GachaConversationView, gachaConversationView);
  WIRED(Gacha::GachaPageSubjectView, gachaPageSubjectView);
  WIRED_TEMPLATE(GachaResultView, gachaResultViewPrefab);
  WIRED_TEMPLATE(Gacha::GachaStepupLapBonusResultEffectView, gachaStepupLapBonusResultEffectViewPrefab);
  WIRED_TEMPLATE(Common::ResultJobReleaseView, resultJobReleaseViewPrefab);
  AUTHORED(std::vector<std::string>, popupNameList);

  float extraHeight = 1;
  Ref<Gacha::GachaTransitionView> gachaTransitionView;
  Ref<Gacha::GachaStepupLapBonusResultEffectView> gachaStepupLapBonusResultEffectView;
  Ref<Common::ResultJobReleaseView> resultJobReleaseView;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaGeneralView;
}  // namespace Varek
