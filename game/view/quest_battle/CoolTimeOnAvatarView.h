#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::QuestBattle {

// The ring over an avatar that runs out until it may act again, with a spark at its end.
class CoolTimeOnAvatarView : public Component {
 public:
  void SetTimeGauge(float timer);  // replaces one that is running

 private:
  WIRED(SceneObject, timeGuageEffect);
  WIRED(SpriteRenderer, timeGuageRenderer);
  MaterialPtr fill;
  float viewTime{}, totalTime{};
  bool checkTime{};

  void OnCreate() override;
  void OnUpdate() override;
  void Show(float share);
  void Stop();
};

}  // namespace Varek::View::QuestBattle
