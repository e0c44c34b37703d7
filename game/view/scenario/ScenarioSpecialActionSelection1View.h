#pragma once
#include "game/model/scenario/SpecialAction.h"
#include "game/view/effect/ScenarioStillAnimAssistance.h"
#include "game/view/scenario/IScenarioSpecialActionView.h"

namespace Varek::View::Scenario {

// Still pictures that burn the page away, with a voice, once the player taps on. Only who has seen them may cut them
// short.
class ScenarioSpecialActionSelection1View : public IScenarioSpecialActionView {
 public:
  struct InitData {
    SpecialAction specialActionType{};
    Ref<ScenarioStillAnimAssistance> scenarioStillAnim;
    Ref<SceneObject> wordContainer, baseTextContainer, fireEffect;
    Callback<> onPlay, onFinishToNextScenario;
  };
  struct SelectionViewInfo {
    SpecialAction action;
    int loadStillCount;
    const char *assetBundleNamePrefix, *resourceNamePrefix, *cueSheetName, *cueName;
  };

  // Throws std::out_of_range for an action that has no stills.
  explicit ScenarioSpecialActionSelection1View(InitData initData);

  Routine OnLoad() override;
  void OnPlayAtSkip() override;
  void OnEnd() override;
  bool IsFinished() const override { return *isFinished; }
  bool IsForceDisplay() const override { return true; }

 private:
  void MarkAsRead();

  InitData initData;
  const SelectionViewInfo& viewInfo;
  bool isRead{}, isPlaying{};
  Ptr<bool> isFinished = MakePtr<bool>(false);  // the animation may outlast the view
};

}  // namespace Varek::View::Scenario
