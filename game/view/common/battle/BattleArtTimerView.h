#pragma once
#include "engine/effects/Effect.h"
#include "engine/motion/Tween.h"
#include "game/model/art/ArtMstModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/battle/BattleArtViews.h"

namespace Varek::Model::Character {
class CharacterModel;
}

namespace Varek::View::Common {

enum class CurrentBattleType { None, Gvg, Quest };

// The display of a quest or of a guild battle, as its art timers need it.
class IArtTimerHud {
 public:
  struct Caller {
    std::string name;
    int baseCharacterMstId{};
  };

  virtual std::optional<Caller> FindArtCaller(int userId) const = 0;
  virtual void ArtUsePopup(bool isNew, const Model::Art::ArtMstModel& artMstModel, const std::string& playerName,
                           Ptr<Model::Character::CharacterModel> characterModel) = 0;
  virtual void StartSummonCutin(bool isOwn, int artMstId, int userId) = 0;
  virtual void ArtAffectToSkill(int artMstID, bool onOff) = 0;
  virtual bool ShowsArtClock() const { return true; }  // not while a guild's player recovers SP
  virtual bool HoldsArt() const { return false; }      // while the server may put one off

 protected:
  ~IArtTimerHud() = default;
};

// The art that one side has summoned. It slides in, counts down to the art's start and then to its end, and blocks the
// player's list of arts meanwhile. The display activates it with every push for as long as there is an art.
class BattleArtTimerView : public Component {
 public:
  Ref<ArtListViewBase> artButtonGroup;  // nothing is counted without it

  void Init(Ref<IArtTimerHud> hud, Ptr<UserModel> userModel);
  // True when it has begun anew; false when it showed this art already, or when there is no such art.
  bool ActivateTimer(int artMstID, int usedPlayerID, int guildID, DateTime nowTime, DateTime artStartTime,
                     DateTime artEndTime);
  void DisableTimer();
  void GameStatusEnd(bool status) { isEnd = status; }
  void ChangeTimerMode() { ShowActing(true); }
  void ResetChangeTimerMode() { ShowActing(false); }
  void ResetTimerForReplay() { isResetTimerForReplay = true; }

  int ArtMstID() const { return artMstID; }
  int UsedPlayerID() const { return usedPlayerID; }  // 0 once it has closed
  int GuildID() const { return guildID; }

 private:
  enum class Phase { None, Preparing, Acting };

  WIRED(Image, buffEffect);
  WIRED_OPTIONAL(QuestSummonSkillBuffButtonView, button);
  WIRED_OPTIONAL(BattleSummonSkillBuffButtonView, guildButton);
  WIRED(Image, prepareImage);
  WIRED(Image, waitingMask);
  WIRED(Text, timerText);
  WIRED(Engine::Effect, timeEffect);
  WIRED(Image, artClockBackImage);
  WIRED(Text, artClockText);
  AUTHORED(std::vector<std::string>, artClockBackSprites);  // for a rewinding and for a shortening
  AUTHORED(CurrentBattleType, battleType, CurrentBattleType::Quest);
  AUTHORED(bool, isOwn, true);

  Ref<IArtTimerHud> hud;
  Ptr<UserModel> userModel;
  int artMstID{}, usedPlayerID{}, guildID{};
  Model::Art::ArtMstModel artMstModel;
  DateTime nowTime, artStartTime, artEndTime;
  TimeSpan diffTime;
  Phase phase = Phase::None;
  Vector2 beforePosition;
  Tween slide;
  TaskHandle iconLoad, clockEffect;
  SpritePtr placeholder;  // until the icon has come
  bool viewCheck{}, isResetTimerForReplay{}, isEnd{};
  bool isHeld{};  // until the server tells when it begins

  void OnCreate() override;
  void OnUpdate() override;
  void OnLateUpdate() override;

  void BeginPreparing();
  void Prepare(bool isFirstFrame);
  void Play();
  void ShowActing(bool isActing);
  void BlockArts(bool artBlock, bool isRefresh) const;
  void TellWhoCalled(bool isNew) const;
  void FillButton();
  Routine LoadIcon();
  void SlideIn();
  Routine SlideInForReplay();
  bool IsSeeking() const;
  Routine PlayClockEffect(TimeSpan gained);
  void ShowClock(bool isShown);
};

}  // namespace Varek::View::Common
