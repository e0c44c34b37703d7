#pragma once
#include "game/controller/card/MaterialGrowthScreen.h"
#include "game/data/card_merge/CardMergeLogDataRecord.h"
#include "game/view/card_merge/CardMergeConfirmView.h"
#include "game/view/card_merge/CardMergeEffectView.h"

namespace Varek::Controller::CardMerge {

// The screen on which a card gets the experience of others and of items. The server says beforehand what will become of
// it, and sometimes gives more.
class CardMergeController : public MaterialGrowthScreen, public ICardMergeExecuteEventHandler {
 public:
  CardMergeController() : MaterialGrowthScreen(PageType::Merge) {}

  void OnExecute() override { Grow(); }
  void OnEffectSkip() override { Skip(); }
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;

 private:
  RoutineOf<bool> Preview() override;
  RoutineOf<bool> RequestPreview();
  Routine ReportTutorial();
  void ShowMaterials();
  void ShowGrowing(bool isGrowing) override;
  RoutineOf<Outcome> Send() override;
  Routine Animate();
  Routine Present() override;
  void ChooseMaterials() override;
  BaseInitialData DetailData() const override;

  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(CardMergeConfirmView, cardMergeConfirmView);
  WIRED(SceneObject, tutorialButtonAnimation);
  WIRED(SceneObject, cardMergeEffectConteiner);
  WIRED(CardMergeSkipButton, effectMaskImage);

  std::optional<CardPreMergeDataModel> cardPreMergeDataModel;
  TaskHandle animation;
  Data::CardMerge::CardMergeLogDataRecord mergeLog;
};

}  // namespace Varek::Controller::CardMerge
