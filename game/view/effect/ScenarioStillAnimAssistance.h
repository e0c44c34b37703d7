#pragma once
#include "engine/data/Json.h"
#include "game/model/scenario/SpecialAction.h"
#include "game/view/effect/ScenarioDissolveAssistance.h"

namespace Varek::View::Effect {

struct ScenarioStillAnimData {
  SpecialAction specialActionType{};
  Json dissolveAssistance;  // scene data over that of the class
  Vector2 centerPos;
};
bool ReadAuthored(const Json& data, ScenarioStillAnimData& entry);

// Sets a story's page on fire for a special action. The screen hands it its parts first; any of them may be missing.
//
//   stillAnim->instanceParent = specialEffectContainer;
//   stillAnim->Initialize(wordContainer, sentenceContainer, fireEffect, stopBgm, SpecialAction::Selection_1);
//   stillAnim->SetscenarioStillBg(0, sprite);
//   stillAnim->Play([] { … });
class ScenarioStillAnimAssistance : public Component {
 public:
  Ref<SceneObject> instanceParent;  // the stills fill it; none: its own object
  Ref<Graphic> bgColoredImage;
  std::vector<Ref<Graphic>> bgImageList, gradationImageList;

  void Initialize(Ref<SceneObject> wordContainer, Ref<SceneObject> baseTextContainer, Ref<SceneObject> fireEffec,
                  Callback<> onStopBgm, SpecialAction specialActionType);
  void SetMaterial(const ScenarioDissolveAssistance::InsDissolveMaterial& dissolveMat,
                   const std::vector<Ref<SceneObject>>& textTargets);
  void SetscenarioStillBg(int indexNum, SpritePtr sprite);
  // Calls back in the dark; at once when the action has no template.
  void Play(Callback<> onComplete);
  // The black stays a moment, and then gives the page back.
  void Close();

 private:
  AUTHORED(std::vector<ScenarioStillAnimData>, stillAnimDatas);
  Ref<ScenarioDissolveAssistance> iDissolveAssistance;
};

}  // namespace Varek::View::Effect

namespace Varek {
using View::Effect::ScenarioStillAnimAssistance;
}  // namespace Varek
