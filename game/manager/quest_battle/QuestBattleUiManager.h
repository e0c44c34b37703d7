/*
 * Declares the component that the states of a quest battle call when something has to appear over
 * the stage. Calls that return a Routine are coroutines, so a state can wait for a direction or a
 * load to end before it goes on; the others hand control straight back. Fighters are named by
 * userId and cards by cardDataId or cardMstId, and links back to the battle are passed in as
 * callbacks such as StatusCallback and ToFrontCamera. The public fields are state shared with the
 * screen and the battle's states, which write them directly.
 */
#pragma once
#include "engine/core/Component.h"
#include "engine/render/Sprite.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/model/art/ArtMstModel.h"
#include "game/model/quest_battle/QuestBossStoryMstModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/config/QuestSections.h"
#include "game/net/quest_battle/QuestBattlePushes.h"
#include "game/view/common/PopupList.h"

namespace Varek::Model::Character {
// A declaration is enough because the model is only passed on as a Ptr in ArtUsePopup. A source
// file that looks inside the model has to include its header.
class CharacterModel;
}

namespace Varek::Manager::QuestBattle {

// The display over the stage of a quest battle: clock, panels, values, hand, arts and talk. It decides nothing: the
// battle's states call it, and it reports to the screen (IQuestBattleUiEventHandler).
class QuestBattleUiManager : public Component {
 public:
  using QuestBattleMemberModel = Model::QuestBattle::QuestBattleMemberModel;
  using QuestBattleUserActRes = Net::Socket::QuestBattle::Response::QuestBattleUserActRes;
  using QuestBattleLethalArtValue = Data::QuestBattle::QuestBattleLethalArtValue;
  using QuestBattleStartLethalArtData = Data::QuestBattle::QuestBattleStartLethalArtData;
  using QuestCharacterStatusUiView = View::Common::QuestCharacterStatusUiView;
  using QuestCharacterActionView = View::Character::QuestCharacterActionView;
  using StatusCallback = EventHandler::QuestBattle::IQuestBattlePlayEventHandler::StatusCallback;
  using ToFrontCamera = EventHandler::QuestBattle::IQuestBattlePlayEventHandler::ToFrontCamera;
  // Tells which cause a call of SetDisableAttackMaskFlag is about. The cause travels with an on or
  // off flag, so a caller names the same cause when it sets the mask and when it lifts it.
  enum class DisableAttackMaskType { None, Ai, AutoLap, Waiting };
  // Fixed at compile time and shared by all instances, so it can size an array of cards.
  static constexpr int deckCardMax = 5;

  // The screen sets these when it is sent the instance.
  QuestType questType{};
  Net::Http::Config::PigStageConfig pigStageConfig;
  // Starts false, as questType starts at its zero value, so a read before the screen has written
  // them gives a defined result.
  bool isAutoLap{};

  // These belong to the battle's states.
  Ref<View::Common::PopupList> popupList;
  Ref<View::QuestBattle::QuestBattleRetireOnDeathPopupView> deathPopupView;
  // Each name needs its own braces: without them that flag would begin with an indeterminate value
  // instead of false.
  bool userAlreadyDie{}, userDeathPopupWaiting{};
  // Unlike the flags above it starts true, so time runs in a new instance until a state stops it.
  bool isGainTime = true;  // the clocks run

  // The start, clock and counters.
  Routine DeckCardAssetLoad(Callback<> callback);
  Routine DeckArtAssetLoad(Callback<> callback);
  void ExecutePlay(Ptr<UserModel> userModel);
  void OnSystemScheduleInfo(StatusCallback dieCallback, bool isCoolTime);
  // The caller gives both spans because neither follows from the other without the total length:
  // with 50 seconds remaining, 130 have passed only if the battle lasts 180.
  void TimeUpdate(TimeSpan remain, TimeSpan past);
  void UpdateOwnSp(int currentSp, int maxSp);
  void UpdateWaveNum(int currentWaveNum, int totalWaveNum);
  // The order is gold, silver, bronze, here and in UpdateReward. All three are plain ints, so
  // swapped arguments would still compile.
  void SetRewardCount(int rewardGold, int rewardSilver, int rewardBronze);
  void UpdateReward(int addGold, int addSilver, int addBronze);

  // What keeps the player from attacking.
  bool IsOpenAnyWindow() const;
  // Asking changes no member, as the const says, so a state may poll it as often as it likes.
  bool IsWaiting() const;
  void SwitchActiveAutoLapUI(bool isActive);
  void ChangeAiMode(bool aimode);
  // Takes plain seconds, whereas TimeUpdate takes TimeSpan values; convert before passing one on.
  void SetWaitingPeriod(float waitSeconds);
  void SetDisableAttackMaskFlag(DisableAttackMaskType type, bool flag);
  void ActivateMask();
  void SetScreenMask(bool on);

  // Directions and messages.
  Routine PlayCountDownStart();
  Routine PlayWaveStart();
  Routine PlayBossAppear(int statusCheck);
  Routine PlayClear();
  Routine PlayCrackQuestClear();
  Routine PlayGameOverStart();
  Routine PlayTimeOverStart();
  Routine PlayLoseStart();
  Routine PlayBattleEnd();
  Routine PlayVictory();
  void ResetQuestClearAndHideCrackQuestClear();
  // The duration comes before the delay, and both are floats. It returns no Routine, so a caller
  // that must act after the fade has to time that itself: a delay of 0.5 and a duration of 1.5
  // make 2 seconds.
  void StartFadeOut(float duration, float delay);
  void PelqBossDeadWhiteFlashStart();
  void ShowMessageText(const std::string& text);
  void SkillNameView(bool isOwn, int rarity, const std::string& skillName);
  void NoUseArtSkillNameView();
  void SkillDetailInit(int skillMstId);

  // Status panels.
  void SetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc);
  // The model comes in as a reference to const, so building the panel can't alter the fighter's
  // data through it.
  void InstantiateCharacterStatusUi(const QuestBattleMemberModel& memberModel,
                                    Ref<QuestCharacterActionView> characterAction, StatusCallback callback);
  void InstantiateEnemyStatusUi(const QuestBattleMemberModel& memberModel, float startSize,
                                Ref<QuestCharacterActionView> characterAction, StatusCallback callback);
  // Takes no QuestCharacterActionView, unlike the two calls above, so a raid boss needs no such
  // view to get its panel.
  void InstantiateRaidBossStatusUi(const QuestBattleMemberModel& memberModel, float startSize, StatusCallback callback);
  void InitCharacterStatus(int statusBarNum, int userId, SideType sideType);
  void RetireMember(int userId);
  // For a caller that holds the panel itself; DestroyStatusByUserId serves one that knows only the
  // fighter's id.
  void DestroyCharacterStatus(Ref<QuestCharacterStatusUiView> characterStatus);
  void DestroyStatusByUserId(int userId);
  void SetInfluenceDataToCharacterStatus(const QuestBattleUserActRes& data);
  void OnUserActUi(const QuestBattleUserActRes& data);
  // Pairs with UnlockUpdateHpData. Pass the same ids to both, or some fighters stay locked.
  void LockUpdateHpData(const std::vector<int>& userIds);
  // Needs a die callback although locking takes none, so the caller must have one ready when it
  // lifts the lock.
  void UnlockUpdateHpData(const std::vector<int>& userIds, StatusCallback dieCallback);
  void OnSpineEventKeyCheck(const std::string& keyName, int userId, StatusCallback dieCallback);

  // Values and labels over the stage.
  void ShowActionValue(int damage, ActionFlag actionflag, Validness validness, AttackMeansType attackMeansType,
                       float typeSize, Vector3 targetPos, ToFrontCamera getPos, bool isOwns, bool isMainCharacter);
  void ViewJoinMemberCheck(Ref<SceneObject> target, ToFrontCamera getPos);
  void ViewJoinMemberName(Ref<SceneObject> target, const std::string& name, ToFrontCamera getPos);

  // The hand.
  void DeckAllRefresh();
  Routine DeckReloadFromServer(bool isForce);
  // This is a Routine to be waited for, while DeckRefreshByUseSkill answers with a bool at once,
  // so the two can't be driven in the same way.
  Routine DeckRefreshByUseNormalAttack(float actionDelayTime);
  bool DeckRefreshByUseSkill(int cardDataId, float actionDelayTime, bool isAuto);
  void AllActionButtonActivate(bool active);
  // Takes no flag, unlike AllActionButtonActivate, so a caller can't ask this method for the
  // opposite.
  void AllActionButtonActivateForBattleEnd();
  void ControllPause(bool val);
  void ControllBlock(bool val);
  void ArtBlockAndSkillGrayout(bool val);
  void SkillArtChangeCheck(bool change);
  void CardUseEffect(int cardDataId);
  int CheckUseCardEffectNumber(int realRare) const;
  void TouchAttack();

  // Arts.
  SpritePtr GetDeckArtAsset(int cardMstId) const;
  // The id says which art is meant and onOff whether its effect begins or ends, so one method
  // serves both moments.
  void ArtAffectToSkill(int artMstID, bool onOff);
  void ArtUsePopup(bool isNew, const Model::Art::ArtMstModel& artMstModel, const std::string& playerName,
                   Ptr<Model::Character::CharacterModel> characterModel);
  void SkillButtonListChange(bool set);
  void CloseArtTab();
  bool IsArtWindowOpend() const;
  void OnArtPopupClose();
  void SetNoUseArtChainOnSummonButton(bool enable, bool isStageClear);
  // The art's id comes before the user's. Both are ints, so the compiler won't notice a swap.
  Routine SummonCutinStart(bool isOwn, int artmstId, int userId);
  void SummonVisibleTimeEnd(bool isOwn);
  void SummonSkillUseProcess();

  // Talk.
  void ConversationViewStart(std::vector<Model::QuestBattle::QuestBossStoryMstModel> lines,
                             std::map<std::string, SpritePtr> portraits);
  bool ConversationPlayingCheck() const;
  bool ConversationPlayingCheckDivide(int divideNumber) const;
  int ConversationPlayingNum() const;
  void SetAddResumeConversationCount(int questStageMstId);
  // Takes the id of a wave, where SetAddResumeConversationCount takes that of a stage. Both are
  // ints, so a mix-up compiles.
  void SetConversationCount(int questWaveMstId);
  Routine BossConversationCheck(int userId);
  void ViewChatTextInStage(const std::string& text, const Model::Chat::ChatStampMstModel& stampModel, int type,
                           Ref<SceneObject> target, ToFrontCamera getPos);
  void ShowChatTextInTextLine();
  // Finds the speaker by userId alone; ViewChatTextInStage needs the object on the stage and a
  // ToFrontCamera to place its text.
  void ViewChatTextInTextLine(int userId, const std::string& text);

  // The raid boss and its lethal arts.
  std::string GetCurrentRaidBossSkinName() const;
  void OnLethalArtPreEffect(const QuestBattleLethalArtValue& lethalArt);
  void OnLethalArtStart(const QuestBattleLethalArtValue& lethalArt);
  void UpdateLethalArtCount(int lethalArtCount);
  void UpdateLethalArtMethodSkillCard(int lethalArtMethodMstId);
  void OnLethalArtBlockSuccess(const QuestBattleLethalArtValue& lethalArt);
  // Unlike the success case this one is given a callback, because the effect on the field is the
  // caller's to play and not the display's.
  void OnLethalArtBlockFailure(const QuestBattleLethalArtValue& lethalArt, Callback<> fieldEffectPlay);
  // Takes the QuestBattleStartLethalArtData record, not the QuestBattleLethalArtValue that the
  // calls above share, so a caller has to keep both at hand.
  void OnLethalArtEffect(const QuestBattleStartLethalArtData& lethalArtHistory);
  void OnLethalArtEnd();
};

}  // namespace Varek::Manager::QuestBattle
