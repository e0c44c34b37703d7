#pragma once
#include "engine/core/Callback.h"
#include "engine/render/Sprite.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"
#include "game/event_handler/gvg_battle/Direction.h"

namespace Engine {
class SceneObject;
}
namespace Varek::Manager::GvgBattle {
class GvgBattleUiManager;
}

namespace Varek::EventHandler::GvgBattle {

using Data::GvgBattle::GvgType;
using Data::GvgBattle::HistoryType;

// What the battle's current state answers by itself. Others drop it.
//
//   CurrentScreen::Send<IGvgBattleStateEventHandler>([](auto& state) { state.OnUseRecoveryPlayer(); });
class IGvgBattleStateEventHandler {
 public:
  virtual void OnUseSkillAttackWhenAuto(int cardDataId) {}  // the server has played the card already
  virtual void OnUseNormalAttackSiege() {}
  virtual void OnUseRecoverySiegePlayer() {}  // repairs the own ship
  virtual void OnUseRecoveryPlayer() {}
  virtual void OnPrepareArt(int artDataId) {}
  virtual void OnExecuteDeckChange(int deckDataId) {}
  virtual void OnPartySequenceChange(int userId) {}  // takes that member's place in the other row
  virtual void OnPlayBaseBgm() {}

 protected:
  ~IGvgBattleStateEventHandler() = default;
};

// What the display of a guild battle, its buttons and the stage tell the screen, which knows both of them and the
// battle's current state.
class IGvgBattleUiEventHandler {
 public:
  // The screen says within this call whether the player only watches.
  virtual void OnSendInstance(Ref<Manager::GvgBattle::GvgBattleUiManager> uiManager) {}

  // --- The player acts
  virtual void OnNotifyToGuildMember() {}
  virtual void OnSetMessagePin(bool isSet) {}
  virtual void OnCloseChatStampTemplate() {}
  virtual void OnReportSelfUsedCardMstId(int cardMstId) {}  // the computer has played it for the player

  // --- The player looks
  virtual void OnOpenDeckChangeList() {}
  virtual void OnShowGuildMemberList(int viewGuildId, bool isOwn) {}
  virtual void OnShowConfirmArt(int artMstId, bool isSameKindSummoned, bool isNowOnSummon, bool isOwnSummoned) {}
  virtual void OnShowSummonSkillDetail(int artMstId, bool isOwn, int usedPlayerID, int guildID) {}
  virtual void OnShowUltimateSkillDetail(int ultimateArtMethodMstId, SpritePtr faceImage, bool isBuff) {}
  virtual void OnShowUltimateArtInfo() {}
  virtual void OnGetBattleHistoryWithType(HistoryType historyType, int pageNum) {}  // pages count from 0
  virtual void OnDisplaySlide(bool isRight, Ref<SceneObject> touchScreenButtonObject) {}
  virtual void OnSetScreenDirection(Direction direction) {}
  virtual Direction OnGetScreenDirection() { return {}; }
  virtual GvgType OnGetGvgType() { return {}; }

  // --- Recovering SP
  virtual void OnSpRecoveryModeStart(Ref<SceneObject> closeButton) {}  // a GvgBattleCloseRecoverySP, which is armed
  virtual void OnSpRecoveryModeEnd() {}
  virtual void OnSetSpRecoveryButtonCoolTime(float coolTime) {}
  virtual void OnOpenSpRecovery() {}
  virtual void OnCloseSpRecovery(GvgBattleSiegeMode siegeMode, bool isEnd) {}
  virtual void OnGetSpRecoveryWaveInfo(Callback<> callback) {}
  virtual void OnEndSpRecovery(int recoverySpValue) {}

  // --- The presentation
  virtual void OnScreenCameraShakeWithTime(float term) {}
  virtual void OnActivateOtherCameras(bool set, bool isPlayingUltiMovie, int artMstId, bool isOwn) {}
  virtual void OnResetBuffType() {}

  // --- The end
  virtual void OnEnd() {}  // the time is over
  virtual void OnResultTransition() {}
  virtual void OnTransitionScene(const std::string& sceneName) {}

  // --- For developers
  virtual void OnTestSinmaMovie(int num) {}
  virtual void OnUiCameraOffForDebug() {}
  virtual void OnEndBattleForDebug() {}

 protected:
  ~IGvgBattleUiEventHandler() = default;
};

}  // namespace Varek::EventHandler::GvgBattle
