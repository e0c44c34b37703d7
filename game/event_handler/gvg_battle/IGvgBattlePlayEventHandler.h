#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "engine/core/Callback.h"
#include "engine/core/Geometry.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"

namespace Engine {
class SceneObject;
}
namespace Varek::Model::Chat {
class ChatStampMstModel;
}
namespace Varek::Model::GvgBattle {
class GvgBattleGuildMemberModel;
}
namespace Varek::Manager::GvgBattle {
class GvgBattlePlayManager;
}
namespace Varek::View::Character {
class CharacterActionView;
}
namespace Varek::View::Common {
class CharacterStatusUiView;
}

namespace Varek::EventHandler::GvgBattle {

// What the stage of a guild battle, its figures and their panels tell the screen, which hands each event on to the
// display, to the stage or to the battle's current state.
class IGvgBattlePlayEventHandler {
 public:
  using CharacterStatusUiView = View::Common::CharacterStatusUiView;
  using StatusCallback = Callback<Ref<CharacterStatusUiView>>;  // is handed the panel that was made
  using ToFrontCamera = std::function<Vector3(Vector3)>;        // takes a place on the stage

  virtual void OnSendInstance(Ref<Manager::GvgBattle::GvgBattlePlayManager> playManager) = 0;

  // --- For developers: each switches a part of the stage off, or on again
  virtual void OnPlayCameraOffForDebug() = 0;
  virtual void OnPlayStatusOffForDebug() = 0;
  virtual void OnPlayAvatarOffForDebug() = 0;
  virtual void OnBackgroundBigOffForDebug() = 0;
  virtual void OnBackgroundEffectOffForDebug() = 0;
  virtual void OnBackgroundObjectOffForDebug() = 0;

  // --- The stage
  virtual void OnCharacterDie(Ref<CharacterStatusUiView> characterStatus) = 0;
  virtual void OnRevivalBackgroundActivate(bool enable) = 0;
  virtual void OnCameraZoom(Vector3 attackerPos) = 0;
  virtual void OnCameraMoveSpRecovery() = 0;
  virtual void OnFinishStartAnimation() = 0;
  virtual void SiegeShipResult(bool isDestroyed) = 0;  // of the enemy's ship
  virtual GvgBattleSiegeMode OnGetSiegeMode() = 0;
  virtual void OnPlaySeByCheckSpMode(const SoundPlayData& soundPlayData) = 0;  // silent while SP are recovered

  // --- The display
  virtual void OnSetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) = 0;
  virtual void OnInstantiateStatusUi(const Model::GvgBattle::GvgBattleGuildMemberModel& memberModel,
                                     Ref<View::Character::CharacterActionView> characterAction,
                                     StatusCallback callback) = 0;
  virtual void OnSlideScreen(bool enable) = 0;
  virtual void OnActivateArrowButton(bool enable) = 0;
  virtual void OnSkillNameView(int rare, const std::string& skillName) = 0;
  virtual void OnViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel, int type,
                                     Ref<SceneObject> target, bool isFront) = 0;
  virtual void OnShowActionValue(int receivedUserId, int damage, ActionFlag actionFlag, float typeSize, bool isOwns,
                                 bool isMyCharacter) = 0;
  virtual void OnShowSiegeActionValue(int damage, ActionFlag actionFlag, float typeSize, bool isMyCharacter) = 0;
  virtual void OnShowSiegeDamage(int attackDamage, bool isMyCharacter) = 0;

  // --- Recovering SP
  virtual void OnSpRecoveryMode(bool enable) = 0;
  virtual void OnSpRecoveryModeGetSp(int val) = 0;
  virtual void OnSpRecoveryGetSp(const std::string& val, float typeSize, Ref<SceneObject> target) = 0;
  virtual void OnSetSpRecoveryButton(bool interactable) = 0;
  virtual void OnSpRecoveryUpdate(std::function<void()> act) = 0;  // acts only while nothing is in the player's way
  virtual void OnSetSpModeCloseButton(bool interactable) = 0;

 protected:
  ~IGvgBattlePlayEventHandler() = default;
};

}  // namespace Varek::EventHandler::GvgBattle
