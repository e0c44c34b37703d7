/*
 * Holds the state of the scripted tutorial battle that its states, the guides' script and the
 * player's actions work on together. Two counters carry the progress, one for the wave and one for
 * the guides' step, and handlers compare them with fixed numbers to decide whether an input
 * counts. Enemy touches are polled in each update, while cards and arts arrive as calls. In the
 * first wave an attack or a card is held back for the guides; later ones are carried out at once
 * and start a cool time.
 */
#pragma once
#include "engine/states/StateGraph.h"
#include "game/controller/common/BaseController.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialDeck.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialInitData.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialStage.h"
#include "game/manager/quest_battle/ui/QuestBattleLabels.h"
#include "game/manager/quest_battle/ui/SummonCutin.h"
#include "game/view/common/popup/TutorialConversationPopupView.h"
#include "game/view/quest_battle/QuestBattleDirectionContainerView.h"

namespace Varek::Manager::QuestBattle {

// The name is enough here; the source file includes the full type, which the cast in FsmBase
// needs.
class QuestTutorialFsmBase;

// The scripted battle of three waves that a new player fights first. It asks no server. QuestTutorialStates.cpp has its
// course, QuestTutorialScript.cpp the guides' sixteen steps, and QuestTutorialActions.cpp what the player does.
class QuestTutorialController : public BaseController, public EventHandler::QuestBattle::IQuestTutorialEventHandler {
 public:
  using InitData = QuestTutorialInitData;
  using QuestCharacterActionView = View::Character::QuestCharacterActionView;
  using QuestCharacterStatusUiView = View::Common::QuestCharacterStatusUiView;
  static constexpr int totalWaveNumber = 3;
  // Values of tutorialGuideNumber that the code tests or sets: 2 when the first action is held, 13
  // for the counterattack, 15 while an art may be used. A step inserted into the script before one
  // of them moves it, and its constant must follow.
  static constexpr int firstActionStep = 2, lastWaveStep = 6, counterattackStep = 13, artTabStep = 14, artStep = 15;

  void Initialize(const BaseInitialData& data) override;
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  int CharacterMstId() const { return initial.characterMstId; }
  int QuestStageMstId() const { return initial.questStageMstId; }
  Ref<QuestTutorialFsmBase> FsmBase() const;

  // For its states.
  Ref<QuestTutorialStage> stage;
  // Both count from 1, so the header's first text is 1/3.
  int waveNumber = 1, tutorialGuideNumber = 1;
  // While it is set, taps on the tabs are ignored.
  bool guideCheck{};  // the guides are talking
  // The second flag also decides whom a card hits: bosses when set, other enemies when not.
  bool beforeWaveTransitionTalk{}, lastBossInit{};

  const Ref<QuestTutorialDeck>& Deck() const { return deck; }
  const Ref<View::QuestBattle::QuestBattleDirectionContainerView>& Directions() const { return directionContainerView; }
  void WaveNumberView();
  void BlackScreenView();
  void BlackViewSet(float endAlpha, float delayTime, float playTime, bool afterView);
  Routine SetupBackground();
  Routine MoveBackground(float duration, float delay);  // ends when the slide has begun
  void SynchronizeStatusAnimation();
  void StartSkill(int cardDataId, int cardMstId);
  void TutorialGuideIn();
  void BossEnemyAppear();

  // For its characters and cards.
  int GetTutorialNumber() const { return tutorialGuideNumber; }
  void CardDeckEnableChange(bool enable) { deck->CardDeckEnableChange(enable); }
  void SkillCardTouched(int cardDataId, int cardMstId);
  Routine EnemyDieCheck(float delay);
  // The group shakes for half the term, so a term of 1 lasts half a second.
  void ScreenCameraShakeWithTime(float term) { stage->cameraGroup->Shake(term); }
  void ViewCharacterActionValue(Ref<QuestCharacterActionView> target, int damage, int property, float typeSize,
                                bool isMyCharacter);

  void OnQuestCharacterDie(Ref<QuestCharacterStatusUiView> characterStatus) override;
  void OnQuestCharacterLive(Ref<QuestCharacterStatusUiView> characterStatus) override;
  // True means the tab of arts, which the definition calls isArtTab.
  void OnTapControllButton(bool isSkill) override;
  void OnClickShowArtDetail(int artMstId, int cardMstId) override;
  void OnArtPopupClose() override { deck->UnselectArt(); }
  void OnClickUseArt(int artMstId, int cardMstId) override;

 private:
  using Avatar = QuestTutorialStage::Avatar;
  using Avatars = StageAvatars::Avatars;
  // Each value is an index into pointUpMark, so the order must match the wired images. Index 3 has
  // no name here, which is why ArtTabMark is set to 4 and ArtMark follows as 5.
  enum Mark { EnemyMark, CardMark, SpMark, ArtTabMark = 4, ArtMark };
  static constexpr int spValueFull = 200;
  // Indices into the stage's characters, where 0 is the player's own and 1 the fallen ally.
  static constexpr int membersLeftStanding[] = {0, 2, 3, 4};  // when the dragon has felled the first ally

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  StageScenery::Stage StageMst() const;
  // An index beyond the characters created so far throws. The result refers into the stage's list,
  // so copy it if it has to outlast a change to that list.
  const Avatar& Member(int index) const { return stage->characterActionList.at(index); }
  const Avatar& Leader() const { return Member(0); }
  void SpendSp(int cost);
  void ShowMark(Mark mark, bool isShown) { pointUpMark.at(mark)->GetObject().SetActive(isShown); }
  void ChatCreate(int playerNum, const std::string& text);
  // The level is also the value given to all the status icons.
  void ShowBuff(const Avatar& target, int level);  // below 0: a debuff
  void BuffSpriteMove(View::Common::BattleBuffView& mark, int type, int value);

  // The player's actions.
  void CheckConnectAttack();
  void Collect(const Avatar& enemy);
  Avatars EndTouch();
  void MultiAttackAndTargetReset();
  void Select(const Avatar& enemy);
  void StartNormalAttack(const Avatars& targets);
  void NormalAttack(const Avatars& targets);
  void HoldFirstAction(bool isCard);
  void UseDeckCard(int cardDataId, int cardMstId);
  void StartCoolTime();
  void CheckCounterattack();
  void ZoomEnd(float delay);
  void HowlingBoss();
  Routine SummonCutinStart(bool isOwn, int artMstId);

  // The script.
  void GuideOut();
  void CloseStep();
  void Prompt(std::initializer_list<Mark> marks);
  Routine PointAtBoss();
  void EndTurn();
  Routine MarkHide(float delayTime, Mark mark, bool isTouch);
  Routine NextConversation(float delay);
  Routine NewPlayerCharacterCreate(int createdNum);
  Routine FriendPlayerCharacterCreate(float delay);
  Routine LastNewPlayerCharacterCreate(float delay);
  Routine BossAttackToPlayer(float delayTime, int targetCreatedNum);
  Routine BuffAndDebuff();
  // The figures are passed by value, since a reference could dangle once the routine has
  // suspended.
  Routine BuffAction(Avatar actor, Avatar target, int level);
  Routine EnemyLastAllAttack(float delay);
  Routine EnemyZoomUp(Avatar boss);

  WIRED(QuestBattleStatusPanels, statusUiRoot);
  WIRED(View::QuestBattle::QuestTutorialHeaderView, header);
  WIRED(Image, footer);
  WIRED(View::QuestBattle::QuestTutorialSpGauge, spGauge);
  WIRED(QuestTutorialDeck, deck);
  WIRED(SummonCutin, cutinSummonContainer);
  WIRED(QuestBattleLabels, uiMainView);
  WIRED(View::QuestBattle::QuestBattleDirectionContainerView, directionContainerView);
  WIRED(View::Common::TutorialConversationPopupView, guideGroup);
  // Six images, in the order of the Mark values.
  WIRED_LIST(Image, pointUpMark, 6);
  WIRED(Image, blackImage);

  InitData initial;
  Ref<StateGraph> states;
  // Starts full at 200; a normal attack takes 10 and a card or an art its own cost.
  int spValueNow = spValueFull;
  // Seconds until touches on enemies count again; 0 when there is no wait.
  float coolTimeCheck{};
  // The first allows touches at all; the second holds from a press until the chain is attacked
  // with or dropped.
  bool isEnemyTouchable{}, touchCheck{};
  // In the order of touch and without duplicates, as the first two become the targets.
  Avatars normalConnectAttackTargetList;
  std::vector<TaskHandle> prompts;
  bool isSkill{};  // the player's first action was a card
  // Stored before the action is held in the first wave, so the card is still known when the guides
  // have finished.
  int usedCardDataId{}, usedcardMstId{};
  // Each is set by the first counterattack or art, and makes a later try return early.
  bool lastEnemysAttack{}, usedArt{};
};

}  // namespace Varek::Manager::QuestBattle
