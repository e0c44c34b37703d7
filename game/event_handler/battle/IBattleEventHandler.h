#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Engine {
class SceneObject;
}

namespace Varek::EventHandler::Battle {

// Answered by the screens that battles are fought on. Each overrides what its kind of battle has.
class IBattleEventHandler {
 public:
  // Calls back when the battle may be joined, or joined again; never, when it is over.
  virtual void OnCheckBattlePlaying(std::function<void()> callback) = 0;

  virtual void OnPlayArtVoice() {}
  // The stage takes the effect over; it is placed afterwards.
  virtual void OnSetEffect(Ref<SceneObject> effObj, int attackActionHistoryId) {}
  virtual void OnSetFrontScreenEffect(Ref<SceneObject> effObj) {}

  virtual void OnArtPopupClose() {}
  virtual void OnUseNormalAttack() {}
  virtual void OnUseSkillAttack(int cardDataId) {}
  virtual void OnSupplyCard() {}
  virtual void OnChangeAiMode() {}
  virtual void OnShowSkillDetail(int cardDataId) {}

  // A figure's motion has reached one of its keys; a raid boss's counts for all of its parts.
  virtual void OnSpineEventKeyCheck(const std::string& keyName, int userId) {}
  virtual void OnSpineEventKeyGimmick(bool isEnemy) {}
  virtual void OnUnionSpineEventKeyCheck(const std::string& keyName, const std::vector<int>& userIdList) {}

  // The HP bars of these members wait for the hit that an action is about to land.
  virtual void OnLockUpdateHpData(const std::vector<int>& userIds) {}
  virtual void OnUnlockUpdateHpData(const std::vector<int>& userIds) {}

 protected:
  ~IBattleEventHandler() = default;
};

}  // namespace Varek::EventHandler::Battle
