#pragma once
#include "engine/core/Routine.h"
#include "game/data/mst/MstColumnTypes.h"
#include "game/event_handler/clean/ICleanPlayEventHandler.h"

namespace Varek::Manager::Clean {
class CleanUiManager;
}
namespace Varek::Model::User {
class UserModel;
}

// The cleaning game consists of three scenes: the screen, its interface and its stage. They know each other only by
// these events and those of ICleanPlayEventHandler, which all go to the screen; it hands each on to whose work it is.
namespace Varek::EventHandler::Clean {

class ICleanEventHandler {
 public:
  virtual void OnCleanWaveEnd(int currentWave, int getAp, int getExp, int getEnemyDown, int currentSpecialPoint) = 0;
  virtual Routine OnCleanEnd(int currentWave, int getAp, int getExp, int getEnemyDown) = 0;  // for the sender to start
};

// Places are points on the screen.
class ICleanUiEventHandler {
 public:
  using Places = std::vector<Vector2>;

  virtual void OnSendInstance(Ref<Manager::Clean::CleanUiManager> uiManager) = 0;  // once, when it is made
  virtual void OnPauseSetting(bool flag) = 0;
  virtual void OnUiUpdate(int gainAp, int gainExp, Vector2 targetPos, float typeSize) = 0;
  virtual void OnRankUp(int exp, int level) = 0;
  virtual void OnTutorialPlayPosExchange(int num, const Places& targetPos) = 0;
  virtual void OnTutorial01Prepare(const Places& targetPos) = 0;
  virtual void OnTutorial03End() = 0;
  virtual void OnGetIsComment(bool& isComment) = 0;  // whether the character is speaking
  virtual void OnClickCleanEnd() = 0;
  virtual void OnClickCleanRankupEnd() = 0;
  virtual void OnStartInit(const Model::User::UserModel& ownModel, float limitTime, float elapsedTime,
                           float startdelay) = 0;
  virtual void OnCharacterCommentInit(Data::Mst::CleaningStoryType type) = 0;
  virtual void OnClickPause() = 0;
  virtual void OnClickResetPause() = 0;
};

}  // namespace Varek::EventHandler::Clean

namespace Varek {
using EventHandler::Clean::ICleanEventHandler;
using EventHandler::Clean::ICleanPlayEventHandler;
using EventHandler::Clean::ICleanUiEventHandler;
}  // namespace Varek
