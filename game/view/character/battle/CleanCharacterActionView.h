#pragma once
#include "game/view/character/battle/CharacterActionViewBase.h"

namespace Varek::View::Character {

// The player's character in the cleaning game, whose manager moves it. It never falls, and its events do nothing.
class CleanCharacterActionView : public CharacterActionViewBase {
 public:
  // The avatar, with the tag "Spine", stands under characterPos by now.
  void Init(Ref<DataAsset::CleanResourceData> resourceData) {
    cleanResourceData = std::move(resourceData);
    battleResourceType = BattleResourceType::Clean;
    const auto& children = characterPos->Children();
    const auto avatar = std::ranges::find(children, "Spine", &SceneObject::Tag);
    TakeFigure(avatar == children.end() ? nullptr : *avatar);
    CarryPartsWithBody();
    runningDust->SetEmitting(false);
  }

  Ref<SceneObject> EffAura() const { return effAura; }  // shows while the special attack is ready
  Ref<SceneObject> SpecialGauge() const { return specialGauge; }

 private:
  WIRED(SceneObject, effAura);
  WIRED(SceneObject, specialGauge);
};

}  // namespace Varek::View::Character
