// The sixteen steps of the tutorial's battle. Each is a talk of the guides and what follows it; that, or the player,
// brings the next.
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Random.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialController.h"
#include "game/manager/se/SeManager.h"
#include "game/manager/voice/CharacterVoiceManager.h"

namespace Varek::Manager::QuestBattle {

namespace {

using TalkCharacter = View::Common::TutorialConversationPopupView::TalkCharacter;
using enum TalkCharacter;

struct Line {
  TalkCharacter side;
  int text;
};

// Gives the talk of one step as speaker and text id, in reading order. Only step 2 has two
// versions, chosen by what the player did first. A step outside 1 to 16 has no lines, so
// TutorialGuideIn closes it at once.
std::vector<Line> LinesOf(int step, bool wasCardFirst) {
  switch (step) {
    case 1: return {{Left, 20874}, {Right, 20875}, {Both, 20876}};
    case 2:
      if (wasCardFirst) return {{Left, 20877}, {Right, 20878}, {Left, 20879}};
      return {{Left, 20880}, {Right, 20881}, {Left, 20882}, {Right, 20879}};
    case 3: return {{Right, 20883}, {Left, 20884}, {Left, 20885}};
    case 4:
      return {{Left, 20886}, {Right, 20887}, {Left, 20888},  {Right, 20889},
              {Left, 20890}, {Right, 20891}, {Right, 20892}, {Left, 20893}};
    case 5: return {{Right, 20894}, {Left, 20895}, {Both, 20896}};
    case 6: return {{Left, 20897}, {Right, 20898}, {Left, 20899}, {Right, 20900}};
    case 7:
      return {{Left, 20901}, {Right, 20902}, {Left, 20903},  {Right, 20904}, {Both, 20905},
              {Both, 20906}, {Left, 20907},  {Right, 20908}, {Left, 20909}};
    case 8: return {{Left, 20910}, {Right, 20911}};
    case 9: return {{Left, 20912}, {Right, 20913}};
    case 10: return {{Left, 20914}, {Right, 20915}, {Left, 20916}};
    case 11: return {{Left, 20917}, {Right, 20918}, {Left, 20919}};
    case 12: return {{Left, 20920}, {Right, 20921}, {Both, 20922}};
    case 13: return {{Both, 20923}};
    case 14: return {{Right, 20924}, {Left, 20925}};
    case 15: return {{Right, 20926}, {Left, 20927}};
    case 16: return {{Both, 20928}};
    default: return {};
  }
}

struct Ally {
  int standPosition, characterMstId, cardMstId, nameText, greetingText;
};
// Looked up with createdNum - 1: ally 1 is the first entry, who stands at position 3 as character
// 6 with card 330.
constexpr Ally allies[] = {
    {3, 6, 330, 20871, 20872}, {1, 4, 104, 20865, 20866}, {4, 3, 1, 20867, 20868}, {5, 7, 349, 20869, 20870}};

constexpr int FirstSupporterCharacterUniqueId = 8, firstAlly = 1, spStep = 4;
constexpr int chargeText = 20861, buffText = 20862, debuffText = 20863, readyText = 20864, lastWordsText = 20873;
constexpr int buffLevel = 5, debuffLevel = -9, supportMotion = 1, breathMotion = 4;
constexpr float promptTime = 2, reminderTime = 6, spMarkTime = 3;
constexpr float bossZoomDegrees = 7, bossZoomTime = 0.5f, bossGrowthTime = 1, bossHoldTime = 1;

std::string Words(int text) { return LocalizationManager::Localize(text); }

}  // namespace

// Opens the talk of the current step. guideCheck is true from here until GuideOut, so repeated
// calls during a talk do nothing. The last turn's pointers are cleared before the lines are
// gathered.
void QuestTutorialController::TutorialGuideIn() {
  if (std::exchange(guideCheck, true)) return;
  EndTurn();
  if (tutorialGuideNumber == firstActionStep || tutorialGuideNumber == artTabStep) CardDeckEnableChange(false);
  // The mark goes after 3 seconds and passes false, so its end does not make the enemies
  // touchable.
  if (tutorialGuideNumber == spStep) {
    ShowMark(SpMark, true);
    StartTask(MarkHide(spMarkTime, SpMark, false));
  }
  std::vector<TalkCharacter> talkerSide;
  std::vector<std::string> guideComment;
  for (const Line& line : LinesOf(tutorialGuideNumber, isSkill)) {
    std::string words = Words(line.text);
    if (words.empty()) continue;  // there is nothing to read and to tap away
    talkerSide.push_back(line.side);
    guideComment.push_back(std::move(words));
  }
  // guideCheck is already true here, so GuideOut goes on to CloseStep and the script does not stop
  // at a talk without words.
  if (guideComment.empty()) return GuideOut();
  guideGroup->GuideTalkStart(std::move(talkerSide), std::move(guideComment));
}

// Reading and clearing the flag together lets each talk close its step once; a second call finds
// false and does nothing.
void QuestTutorialController::GuideOut() {
  if (std::exchange(guideCheck, false)) CloseStep();
}

// Decides what follows the talk that has just ended. Some steps give the turn to the player
// through Prompt or a mark, others start a routine that ends in NextConversation and so raises the
// step number. At step 8, for example, the ally attacks and the number becomes 9 two seconds
// later.
void QuestTutorialController::CloseStep() {
  switch (tutorialGuideNumber) {
    case 1: return Prompt({EnemyMark, CardMark});
    case firstActionStep:
      Log::Debug("check user selected menu");
      // The stored choice is played only now, after the talk: the card with its two ids, or the
      // normal attack on the enemies in the list.
      return isSkill ? UseDeckCard(usedCardDataId, usedcardMstId) : NormalAttack(stage->enemyCharacterActionList);
    case spStep:
      beforeWaveTransitionTalk = false;
      Log::Debug("play time~");
      return Prompt({EnemyMark});
    case 5: return CardDeckEnableChange(false);
    case lastWaveStep:
      beforeWaveTransitionTalk = false;
      Log::Debug("other charcter in!! create!!");
      StartTask(FriendPlayerCharacterCreate(2));
      return;
    case 7: Log::Debug("after new character in, and comment end"); return Prompt({EnemyMark});
    case 8:
      Log::Debug("ibara hime attack, damage small");
      ChatCreate(firstAlly, Words(chargeText));
      Member(firstAlly)->ActionNomalPlayInTutorial(this, {stage->Boss()});
      StartTask(NextConversation(2));
      return;
    case 9: StartTask(BossAttackToPlayer(1, firstAlly)); return;
    case 10: StartTask(BossAttackToPlayer(0.5f, 0)); return;
    case 11:
      CardDeckEnableChange(false);
      StartTask(LastNewPlayerCharacterCreate(2));
      return;
    case 12: StartTask(BuffAndDebuff()); return;
    case counterattackStep: return Prompt({EnemyMark});
    case artTabStep: deck->EnableArtTab(); return ShowMark(ArtTabMark, true);
    case artStep: deck->EnableArt(); return ShowMark(ArtMark, true);
    case 16:
      QuestTutorialStage::SetTouchable(stage->Boss(), true);
      StartTask(PointAtBoss());
      return;
  }
}

// The player's turn: the cards answer at once, the enemies when the pointers have gone.
void QuestTutorialController::Prompt(std::initializer_list<Mark> marks) {
  CardDeckEnableChange(true);
  // Until lastBossInit is set the pointer goes to the first enemy, so the list must not be empty
  // and that figure must have arrived.
  const Avatar enemy = lastBossInit ? stage->Boss() : stage->enemyCharacterActionList.front();
  pointUpMark[EnemyMark]->GetObject().GetTransform().SetWorldPosition(
      stage->GetTargetPositionAtFrontCamera(enemy->centerPos->GetTransform().StagePosition()));
  for (const Mark mark : marks) {
    ShowMark(mark, true);
    // MarkHide gets true here: after 2 seconds the pointer goes and the enemies can be touched.
    // The handle is kept so that EndTurn can stop this before then.
    prompts.push_back(StartTask(MarkHide(promptTime, mark, true)));
  }
}

// The hand may be empty: nothing else shows what is left to do.
Routine QuestTutorialController::PointAtBoss() {
  Prompt({EnemyMark});
  // Each reminder comes after 6 seconds, when the pointer before it, shown for 2, has gone. While
  // coolTimeCheck is above zero the reminder is left out but the loop goes on; it ends once the
  // boss is gone or dead.
  while (true) {
    co_await Seconds(reminderTime);
    const Avatar boss = stage->Boss();
    if (!boss || !boss->isAlive) co_return;
    if (coolTimeCheck <= 0) Prompt({EnemyMark});
  }
}

// A pointer that is still up must not switch the touches on again afterwards.
void QuestTutorialController::EndTurn() {
  isEnemyTouchable = false;
  for (TaskHandle& prompt : std::exchange(prompts, {})) prompt.Stop();
  // The stopped tasks can no longer hide their pointers, so that is done here.
  for (const Mark mark : {EnemyMark, CardMark}) ShowMark(mark, false);
}

Routine QuestTutorialController::MarkHide(float delayTime, Mark mark, bool isTouch) {
  co_await Seconds(delayTime);
  ShowMark(mark, false);
  isEnemyTouchable = isTouch;
}

// Raises the number after the delay and opens no talk itself. Routines that await it go on with
// the number already raised.
Routine QuestTutorialController::NextConversation(float delay) {
  co_await Seconds(delay);
  tutorialGuideNumber++;
}

// --- The allies

Routine QuestTutorialController::NewPlayerCharacterCreate(int createdNum) {
  const Ally& ally = allies[createdNum - 1];
  // Started and not awaited: the ally joins after half a second, so the greeting at 1.5 seconds
  // comes when the avatar is already on the stage.
  StartTask(stage->AddCharacterInit({ally.standPosition, Words(ally.nameText), ally.characterMstId, ally.cardMstId}));
  co_await Seconds(1.5f);
  ChatCreate(createdNum, Words(ally.greetingText));
}

Routine QuestTutorialController::FriendPlayerCharacterCreate(float delay) {
  StartTask(NewPlayerCharacterCreate(firstAlly));
  CharacterVoiceManager::PlayRadioMessageStart(FirstSupporterCharacterUniqueId, 0, 0, 8);
  co_await NextConversation(delay);
}

Routine QuestTutorialController::LastNewPlayerCharacterCreate(float delay) {
  // Starting one second apart, with half a second to join, keeps characterActionList in the order
  // 2, 3, 4. The last one greets at 3.5 seconds and the number rises at 4.
  for (const int createdNum : {2, 3}) {
    StartTask(NewPlayerCharacterCreate(createdNum));
    co_await Seconds(1);
  }
  StartTask(NewPlayerCharacterCreate(4));
  co_await NextConversation(delay);
}

// Each BuffAction takes 1.5 seconds, so ally 2 speaks at 1.5, ally 4 at 4.5 and the number rises
// at 5.5. The ready line comes after that.
Routine QuestTutorialController::BuffAndDebuff() {
  co_await BuffAction(Member(2), Leader(), buffLevel);
  ChatCreate(2, Words(buffText));
  co_await Seconds(1.5f);
  co_await BuffAction(Member(4), stage->Boss(), debuffLevel);
  ChatCreate(4, Words(debuffText));
  co_await NextConversation(1);
  ChatCreate(0, Words(readyText));
}

Routine QuestTutorialController::BuffAction(Avatar actor, Avatar target, int level) {
  actor->OnlyActionInTutorial(supportMotion);
  co_await Seconds(1);
  ShowBuff(target, level);
  // A level above zero counts as a buff, so 5 plays 001 and -9 plays 002.
  SeManager::PlaySeBase("se_battle", level > 0 ? "001" : "002");
  co_await Seconds(0.5f);
}

// --- The dragon

void QuestTutorialController::BossEnemyAppear() {
  const auto master = StageMst();
  SoundManager::Instance()->LoadCueSheet(master->bossWaveBgmQueueSheetName);
  SoundManager::Instance()->Play(master->bossWaveBgmQueueSheetName, master->bossWaveBgmQueueName);
  // The pointers' tasks are stopped first, or one of them could make the enemies touchable during
  // the entrance. Boss() must already find a figure, because EnemyZoomUp reads its position at
  // once.
  EndTurn();
  CardDeckEnableChange(false);
  StartTask(EnemyZoomUp(stage->Boss()));
  directionContainerView->PlayBossAppear(Guarded(this, [this] { tutorialGuideNumber++; }),
                                         Words(QuestTutorialStage::bossNameText));
}

Routine QuestTutorialController::EnemyZoomUp(Avatar boss) {
  const Vector2 middle{boss->Position().x, boss->centerPos->GetTransform().StagePosition().y};
  stage->cameraGroup->MoveIn({.focus = middle, .degrees = bossZoomDegrees, .seconds = bossZoomTime});
  co_await Seconds(bossZoomTime);
  stage->scenery->ShowEffect(*stage->scenery->questBattleResourceData->questBossInit, {.place = boss->Position()});
  boss->DoScale(bossGrowthTime, bossZoomTime, Guarded(this, [this] { ZoomEnd(bossHoldTime); }));
}

// Against ally 1 the last words and the dying voice add a second: at step 9, with a delay of 1,
// the number rises after 4 seconds. At step 10, against member 0 with a delay of 0.5, it rises
// after 2.5.
Routine QuestTutorialController::BossAttackToPlayer(float delayTime, int targetCreatedNum) {
  co_await Seconds(delayTime);
  stage->Boss()->ActionNomalPlayInTutorial(this, {Member(targetCreatedNum)});
  co_await Seconds(1);
  if (targetCreatedNum == firstAlly) {
    co_await Seconds(1);
    ChatCreate(firstAlly, Words(lastWordsText));
    CharacterVoiceManager::PlayDead(FirstSupporterCharacterUniqueId, 0, 0);
  }
  co_await NextConversation(1);
}

// It only looks dangerous: nobody loses HP.
Routine QuestTutorialController::EnemyLastAllAttack(float delay) {
  co_await Seconds(delay);
  Log::Debug("All attack enemy boss>>> ");
  stage->Boss()->OnlyActionInTutorial(breathMotion);
  co_await Seconds(1);
  // Only the members listed here are hit, each with the effect at effectPos or, without one, at
  // the member's own position. The number shown is drawn anew for each.
  for (const int index : membersLeftStanding) {
    const Avatar& member = Member(index);
    const Vector3 place = member->effectPos ? member->effectPos->GetTransform().StagePosition() : member->Position();
    stage->scenery->ShowEffect(*member->GetDamageEffect(0), {.place = place, .lifeTime = 3});
    ViewCharacterActionValue(member, Random::Range(900, 1100), 0, 1, false);
    member->animator->SetTrigger("Damage");
  }
  SeManager::PlaySeBase("se_attack", "11_01");
  co_await NextConversation(1);
}

}  // namespace Varek::Manager::QuestBattle
