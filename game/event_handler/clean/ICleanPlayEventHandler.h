#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::Manager::Clean {
class CleanPlayManager;
}

namespace Varek::EventHandler::Clean {

// What the stage of the cleaning game is asked for. Places are those of the stage.
class ICleanPlayEventHandler {
 public:
  virtual void OnSendInstance(Ref<Manager::Clean::CleanPlayManager> playManager) = 0;  // once, when it is made
  virtual void OnBattlePlayable(bool enable) = 0;
  virtual void OnCreateFirstEnemy(float waitTime) = 0;
  virtual void OnCleanEnd() = 0;
  virtual void OnEnemyAppearEffect(Vector3 createPos) = 0;
  virtual void OnScreenCameraShakeWithTime(float term) = 0;
  virtual void OnViewCharacterActionValue(Ref<SceneObject> target, int damage, int actionflag, int property,
                                          float typeSize) = 0;

 protected:
  ~ICleanPlayEventHandler() = default;
};

}  // namespace Varek::EventHandler::Clean
