// What the player does in the tutorial's battle: aim, attack, use a card, summon. SP is spent but never tested.
#include "engine/ui/Input.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialController.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialStates.h"
#include "game/manager/se/SeManager.h"
#include "game/model/art/ArtMstModel.h"
#include "game/model/card/CardMstModel.h"

namespace Varek::Manager::QuestBattle {

namespace {

constexpr int normalAttackSp = 10, longestChain = 2;
constexpr float actionDelayTimeBase = 4, counterattackDelay = 3;
constexpr float skillZoomDegrees = 4, skillZoomTime = 0.3f, skillZoomHoldTime = 1, howlDelay = 0.1f;
constexpr float beforeCutinTime = 0.2f, afterCutinTime = 1.3f;
constexpr int summonersBuff = 10, alliesBuff = 5;

Model::Skill::SkillMstModel SkillOf(int cardMstId) {
  return Model::Skill::SkillMstModelRepository::GetBySkillId(
      CardMstModelRepository::GetByCardMstId(cardMstId)->questSkillMstId);
}

}  // namespace

// --- Touches on enemies

void QuestTutorialController::CheckConnectAttack() {
  // Outside the player's turn or during the cool time, a chain under way is dropped without an
  // attack.
  if (!isEnemyTouchable || coolTimeCheck > 0) {
    EndTouch();  // a finger may still be down when the player's turn ends
    return;
  }
  const auto& finger = Input::FirstFinger();
  if (finger.wentDown) touchCheck = true;
  // A finger already down when touches are allowed again starts nothing; it takes a new press.
  if (!touchCheck) return;
  // The enemy is collected before the release is tested, so the one under the finger as it lifts
  // still joins the chain.
  if (const Avatar enemy = stage->EnemyAt(finger.position)) Collect(enemy);
  if (!finger.isDown) MultiAttackAndTargetReset();
}

// Enemies stay in the order of touch, each once. The link is drawn before the new one is added,
// while back() is still the one before it.
void QuestTutorialController::Collect(const Avatar& enemy) {
  auto& chain = normalConnectAttackTargetList;
  if (std::ranges::count(chain, enemy) > 0) return;
  if (!chain.empty()) chain.back()->DrawLinkTo(*enemy);
  chain.push_back(enemy);
}

// Hands over the chain and leaves it empty. A caller that ignores the result cancels the attack.
QuestTutorialController::Avatars QuestTutorialController::EndTouch() {
  touchCheck = false;
  for (const Avatar& enemy : normalConnectAttackTargetList) enemy->EraseLink();
  return std::exchange(normalConnectAttackTargetList, {});
}

void QuestTutorialController::MultiAttackAndTargetReset() {
  Avatars targets = EndTouch();
  if (targets.empty()) return;
  if (targets.size() > 1) {
    // Only the first two touched are hit: a chain of three loses its last. The size is at least 2
    // here, so this can't add null entries.
    targets.resize(longestChain);
    CardDeckEnableChange(false);
  } else if (!targets.front()->enemyTargetAnimt->GetBool("Marked")) {
    return Select(targets.front());
  }
  StartNormalAttack(targets);
}

void QuestTutorialController::Select(const Avatar& enemy) {
  for (const Avatar& each : stage->enemyCharacterActionList) each->enemyTargetAnimt->SetBool("Marked", each == enemy);
}

void QuestTutorialController::StartNormalAttack(const Avatars& targets) {
  for (const Avatar& enemy : targets) {
    enemy->TargetMarkerHide(false);
    QuestTutorialStage::SetTouchable(enemy, false);
  }
  // The cost is paid here and not in NormalAttack, so an action held in the first wave has already
  // been paid for.
  SpendSp(normalAttackSp);
  if (waveNumber == 1) return HoldFirstAction(false);
  NormalAttack(targets);
  CheckCounterattack();
}

void QuestTutorialController::NormalAttack(const Avatars& targets) {
  Leader()->ActionNomalPlayInTutorial(this, targets);
  deck->CardCoolTimeEffect(actionDelayTimeBase);
  StartCoolTime();
}

// The guides explain it first, and carry it out when they have finished.
void QuestTutorialController::HoldFirstAction(bool isCard) {
  // The held action is told apart by isSkill alone; for a card, StartSkill has stored its ids
  // before it gets here.
  EndTurn();
  tutorialGuideNumber = firstActionStep;
  isSkill = isCard;
}

void QuestTutorialController::StartCoolTime() {
  // CheckConnectAttack refuses touches until OnUpdate has counted this down to 0. The gauge gets
  // the same length so that both end together.
  coolTimeCheck = actionDelayTimeBase;
  Leader()->coolTimer->SetTimeGauge(actionDelayTimeBase);
}

void QuestTutorialController::CheckCounterattack() {
  // The flag is set only at the counterattack step, because the step is tested first; a later
  // action in that step then returns here and starts no second answer.
  if (tutorialGuideNumber != counterattackStep || std::exchange(lastEnemysAttack, true)) return;
  // The cool time is over before the dragon's answer is, and a second hit would fell it ahead of the summons.
  EndTurn();
  StartTask(EnemyLastAllAttack(counterattackDelay));
}

// --- Cards

void QuestTutorialController::SkillCardTouched(int cardDataId, int cardMstId) {
  // The current state decides what becomes of the touch.
  FsmBase()->OnSkillAttack(cardDataId, cardMstId);
}

void QuestTutorialController::StartSkill(int cardDataId, int cardMstId) {
  SeManager::PlaySeBase("se_select", cardDataId == 2 || cardDataId == 4 ? "08" : "06");
  usedCardDataId = cardDataId;
  usedcardMstId = cardMstId;
  for (const Mark mark : {EnemyMark, CardMark, SpMark}) ShowMark(mark, false);
  CardDeckEnableChange(false);
  SpendSp(SkillOf(cardMstId)->sp);
  if (waveNumber == 1) return HoldFirstAction(true);
  UseDeckCard(cardDataId, cardMstId);
  CheckCounterattack();
}

void QuestTutorialController::UseDeckCard(int cardDataId, int cardMstId) {
  StartCoolTime();
  // The camera takes 0.3 seconds to arrive, holds for 1 and returns in 0.2, so HowlingBoss follows
  // about 1.5 seconds after the card at normal speed.
  stage->cameraGroup->MoveIn({.focus = Leader()->StepPos(), .degrees = skillZoomDegrees, .seconds = skillZoomTime},
                             Guarded(this, [this] { ZoomEnd(skillZoomHoldTime); }));
  uiMainView->SkillNameView(true, CardMstModelRepository::GetByCardMstId(cardMstId)->rarity, SkillOf(cardMstId)->name);
  deck->StartTask(deck->DeckRefreshByUseSkill(cardDataId, actionDelayTimeBase));
  Avatars targets;
  for (const Avatar& enemy : stage->enemyCharacterActionList)
    if (enemy->isAlive && enemy->isBoss == lastBossInit) targets.push_back(enemy);
  Leader()->ActionPlayInTutorial(this, cardMstId, targets);
}

void QuestTutorialController::ZoomEnd(float delay) {
  stage->cameraGroup->Return(delay, 0.2f, Guarded(this, [this] { HowlingBoss(); }));
}

void QuestTutorialController::HowlingBoss() {
  const Avatar boss = stage->Boss();
  // The card may have felled the boss before the camera is back, and not every wave has one.
  if (!boss || !boss->isAlive) return;
  boss->StartTask(boss->HowlingBossMotion(howlDelay));
  QuestTutorialStage::SetTouchable(boss, true);
}

// --- The art, which would be spent before the script waits for it if tab and button answered earlier

void QuestTutorialController::OnTapControllButton(bool isArtTab) {
  if (guideCheck) return;
  deck->ShowArts(isArtTab);
  if (tutorialGuideNumber == artStep) ShowMark(ArtMark, isArtTab && !usedArt);
  // The shown mark on the tab is the sign that the script is waiting for this tap. At other times
  // the tap only switches the cards and leaves the step alone.
  if (!isArtTab || !pointUpMark[ArtTabMark]->GetObject().IsActiveSelf()) return;
  ShowMark(ArtTabMark, false);
  tutorialGuideNumber = artStep;
}

void QuestTutorialController::OnClickShowArtDetail(int artMstId, int cardMstId) {
  // This is the same test as in OnClickUseArt, made earlier so that a repeated click isn't charged
  // again.
  if (tutorialGuideNumber != artStep || usedArt) return;
  SpendSp(Model::Art::ArtMstModelRepository::GetByArtId(artMstId)->sp);
  OnClickUseArt(artMstId, cardMstId);
}

void QuestTutorialController::OnClickUseArt(int artMstId, int) {
  if (tutorialGuideNumber != artStep || std::exchange(usedArt, true)) return;
  ShowMark(ArtMark, false);
  deck->ShowArts(false);
  StartTask(SummonCutinStart(true, artMstId));
}

Routine QuestTutorialController::SummonCutinStart(bool isOwn, int artMstId) {
  co_await Seconds(beforeCutinTime);
  SeManager::PlayNightmareSe("se_gvg", isOwn);
  co_await cutinSummonContainer->Play(isOwn, artMstId, CardMstModelRepository::GetByQuestArtMstId(artMstId),
                                      [this] { ScreenCameraShakeWithTime(1); });
  co_await Seconds(afterCutinTime);
  // The player's character at index 0 gets 10 and the allies at 2, 3 and 4 get 5; index 1 is
  // passed over.
  for (const int index : membersLeftStanding) ShowBuff(Member(index), index == 0 ? summonersBuff : alliesBuff);
  SeManager::PlaySeBase("se_battle", "001");
  co_await NextConversation(afterCutinTime);
}

}  // namespace Varek::Manager::QuestBattle
