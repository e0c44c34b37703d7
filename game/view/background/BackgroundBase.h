#pragma once
#include "engine/core/scene/AuthoredRecord.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/view/background/IOpeningShip.h"
#include "game/view/gvg_battle/GvgBattleSupportGreedView.h"

namespace Varek::Config::Common {
class ICharacterSoundConfig;
}
namespace Varek::DataAsset {
class GvgBattleResourceData;
}
namespace Varek::View::Character {
class CharacterActionView;
}
namespace Varek::View::Effect {
class BlockNoise;
class RadialBlur;
}  // namespace Varek::View::Effect

namespace Varek::View::Background {

// What an opening plays with.
struct BackgroundOpening {
  using GuildShip = Ref<IOpeningShip>;

  Ref<SceneObject> sceneEffectRoot;  // what covers the whole stage goes there
  Ref<SceneObject> cameraGroup;
  GuildShip ownGuildShipManager, enemyGuildShipManager;
  std::vector<Ref<Character::CharacterActionView>> characterList;
  Callback<> preAction, callback;  // when the guilds begin to arrive, and when all is over
  Ref<Effect::BlockNoise> blockNoise;
  Ref<Effect::RadialBlur> radialBlur;
};

// Pictures of the scenery that come from the bundle of the battle's background, where they are numbered. One that it
// lacks leaves what was there.
class AssetSpriteRelation : public Component {
 public:
  AUTHORED(int, num, 1);
  AUTHORED(Vector2, pivot, 0.5f, 0.5f);

  Routine Load(int backgroundType);

 private:
  WIRED_SELF(SpriteRenderer, targetSprite);
};

ENUM(ShaderProperty, _MainTex, _BumpMap)

class AssetTextureRelation : public Component {
 public:
  AUTHORED(int, num, 1);
  AUTHORED(ShaderProperty, shaderProperty, ShaderProperty::_MainTex);

  Routine Load(int backgroundType);
};

// The scenery of a guild battle. The stage makes the one that the battle has, and starts its sequences as tasks; each
// calls back once when it is over. An effect that covers the screen is left out with spModeCheck, while the player
// hunts for SP.
class BackgroundBase : public Component {
 public:
  // Seconds before the battle's start without which the opening isn't played.
  virtual int NeedOpeningTime() const { return 45; }
  // Dresses the scenery with the pictures of its type. What is missing stays as it is.
  virtual Routine SetupAsync(Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData, int backgroundType,
                             Callback<> callback);

  // The changes of mode: the view turns after viewWaitTime, which blurTime covers. A background without a picture for
  // one calls back at once.
  virtual Routine ChangeFieldToSiegeSequence(float moveTime, float viewWaitTime, float blurTime, bool spModeCheck,
                                             Callback<> callback);
  virtual Routine ChangeFieldToEnemySiegeSequence(float moveTime, float viewWaitTime, float blurTime, bool spModeCheck,
                                                  Callback<> callback);
  virtual Routine ChangeFieldToRecoverySequence(float viewWaitTime, float blurTime, bool spModeCheck,
                                                Callback<> callback);
  // continueCallback: the ship may leave.
  virtual Routine ChangeSiegeToFieldSequence(float viewWaitTime, float blurTime, bool spModeCheck,
                                             Callback<> continueCallback, Callback<> callback);
  virtual Routine ChangeRecoveryToFieldSequence(float viewWaitTime, float blurTime, bool spModeCheck,
                                                Callback<> callback);

  // Shows it as it stands during the battle, or folded, for PlayOpening to unfold. isCompleteAction: the battle is on.
  virtual void DisableOpening(bool disable, bool isCompleteAction) {}
  virtual void PlayOpening(BackgroundOpening opening) {}

  virtual void SetSupportGreed(SupportRate rate) {}
  virtual void DisplayBackAttackSupport(bool enable) {}
  virtual void SetFlag() {}  // the hunt for SP, which covered it, is over

  // For developers: these hide a part of it, or show it again.
  virtual void BigOff() {}
  virtual void EffectOff() {}
  virtual void ObjectOff() {}

  // Both guilds arrive in their ships. An opening goes on with this when the scenery has unfolded.
  void OpeningAction(BackgroundOpening opening);
  virtual void EndOpening();  // the battle has begun: whoever slept until then sees no more of it
  void SetBackgroundSkyForOpening(float offsetPosY, bool isAfterOff, Callback<> callback = {});
  bool IsShake() const { return isShake; }  // as the guilds begin to arrive
  void SetIsShake(bool value) { isShake = value; }

  // On the floor, for the guild that is far behind, and while both are close.
  void PlayInferiorityWind(bool isOwnInferiority) { Play(inferiorityWindEffect, isOwnInferiority); }
  void StopInferiorityWind() { Stop(inferiorityWindEffect); }
  void PlayInferiorityBlood(bool isOwnInferiority) { Play(inferiorityBloodEffect, isOwnInferiority); }
  void StopInferiorityBlood() { Stop(inferiorityBloodEffect); }
  void PlayCloseCombatWind() { Play(closeCombatWindEffect, true); }
  void StopCloseCombatWind() { Stop(closeCombatWindEffect); }

  Routine PlaySeGvgMoveGuildShipWind();
  void StopSeGvgMoveGuildShipWind();

 protected:
  void OnCreate() override;
  void OnDestroy() override;

  // Runs a task on the screen: it goes on while the background is hidden.
  static TaskHandle StartCoroutineFromController(Routine task);

  WIRED(SceneObject, BackgroundBattleFloor);  // its members are the panels
  WIRED(SceneObject, BackgroundSky);
  AUTHORED(bool, isAlwaysDisplaySky, false);  // during the opening, too
  Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData;
  Ref<SceneObject> moveEnemyShipWindEffect;  // while the stage moves to a ship
  Ptr<Config::Common::ICharacterSoundConfig> soundConfig;

 private:
  struct FloorEffect {
    Ref<SceneObject> object;
    bool isOwnInferiority{};  // the side for which it shows
    bool isPlaying{};
  };

  static FloorEffect MakeEffect(const Ref<SceneObject>& original, SceneObject& parent);
  void Play(FloorEffect& effect, bool isOwnInferiority) const;
  static void Stop(FloorEffect& effect);
  Routine OpeningActionGuildShip();
  void FinishOpening();

  BackgroundOpening opening;
  Ref<SceneObject> openingCover;
  TaskHandle arrival;
  bool hasBattleBegun{};
  FloorEffect inferiorityWindEffect, inferiorityBloodEffect, closeCombatWindEffect;
  bool isShake = true;
};

}  // namespace Varek::View::Background

namespace Varek {
using View::Background::BackgroundBase;
}  // namespace Varek
