/*
 * Turns records of actions, arts and rewards into motions, effects, numbers and close-ups. User
 * acts run through OnUserAct, which splits them by history id and passes one group per frame to
 * OnUserActImplement; there the actor plays them, and a skill of the player or a boss may add its
 * name and a close-up. Arts go from OnArtAct to SummonStartAffect, with artViewCheck turning away
 * one that comes in while it is raised. The zoom flags keep skill close-ups clear of the bosses'
 * set pieces.
 */
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/quest_battle/stage/QuestBattleStage.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/skill/SkillMstModel.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"

// What the server has pushed is played here; the player's targets and the enemies' chests show here, too.
namespace Varek::Manager::QuestBattle {

using namespace Stage;

namespace {

using Config::Battle::BattleConfig;
using Data::QuestBattle::QuestBattleArtInfluenceData;
using Model::Skill::SkillMstModelRepository;

enum Chest { Bronze = 1, Silver, Gold };
constexpr float actionCloseUpTime = 0.3f, chestCountDelay = 1;
constexpr float ownSkillDegrees = 4, halfFigureWidth = 1.6f;
constexpr float highestFeet = 3;  // above the picture's middle; higher up the header would hide a hit's number

// A skill against the enemies is seen as it lands: the picture moves towards them as far as the actor stays in it.
Vector2 FocusOnSkill(const StageAvatars::Avatar& actor, const StageAvatars::Avatars& enemies, float halfWidth) {
  // The focus starts at the actor's step position and moves only right or up. With halfWidth 6 the
  // reach is 4.4: an actor at x -3 and an enemy at 5 give 0.6, while an enemy at 7 would give 2.6
  // and is capped at 1.4. Without enemies the focus stays on the actor.
  const Vector3 step = actor->StepPos();
  const float reach = halfWidth - halfFigureWidth;
  Vector2 focus = step;
  for (const auto& enemy : enemies) {
    focus.x = std::max(focus.x, enemy->Position().x - reach);
    focus.y = std::max(focus.y, enemy->Position().y - highestFeet);
  }
  return {std::min(focus.x, step.x + reach), focus.y};
}

// The result is an index into SpecialAttackEffect, which therefore needs at least six entries. A
// buff goes by the sign of its value: 20 gives 3, -20 gives 4, and 0 falls to the default 0. The
// range test relies on the buff flags lying between AttackBuff and MagicDefenceBuff.
size_t SpecialAttackEffectOf(const QuestBattleArtInfluenceData& influence) {
  const ActionFlag flag = influence.ActionFlag();
  if (flag == ActionFlag::Damage) return 1;
  if (flag == ActionFlag::Recovery) return 5;
  if (flag < ActionFlag::AttackBuff || flag > ActionFlag::MagicDefenceBuff || influence.actionValue == 0) return 0;
  return influence.actionValue > 0 ? 3 : 4;
}

// GetRewardItem passes 1 to 3, so exactly one of the three flags is true: 2 sends false, true,
// false.
Routine RefreshRewardView(int chest, float delay) {
  co_await Seconds(delay);
  CurrentScreen::Send<IQuestBattleUiEventHandler>(
      [&](auto& screen) { screen.OnUpdateReward(chest == Gold, chest == Silver, chest == Bronze); });
}

}  // namespace

void QuestBattlePlayManager::OnSystemScheduleInfo(
    const Net::Socket::QuestBattle::Response::QuestBattleSystemScheduleInfoRes& data) {
  if (data.systemAiAct) StartTask(OnUserAct(*data.systemAiAct));
  if (data.artHistory) OnArtAct(*data.artHistory);
}

Routine QuestBattlePlayManager::OnUserAct(QuestBattleUserActRes data, Callback<> uiCallback) {
  if (data.influence.empty()) co_return;
  for (Influences& rest = data.influence; !rest.empty();) {
    // The id is copied because the partition moves the records about, and rest[0] with them.
    const auto isOfFirst = [id = rest[0].questHistoryId](const auto& record) { return record.questHistoryId == id; };
    // Gathers the records of one history id even when they are scattered, and keeps their order:
    // ids 7, 9, 7 give the group 7, 7 and leave 9 for the next frame.
    const auto end = std::stable_partition(rest.begin(), rest.end(), isOfFirst);
    OnUserActImplement({rest.begin(), end});
    rest.erase(rest.begin(), end);
    co_await NextFrame();
  }
  if (uiCallback) uiCallback();
}

void QuestBattlePlayManager::OnUserActImplement(const Influences& records) {
  const auto& first = records.front();
  const auto member = Members::FindByUserIdAndSide(first.actionUserId, SideType::Lhs);
  const Avatar actor = avatars->ByUserId(first.actionUserId);
  if (!actor || (member && member->isRetire)) return;
  // Several records may name the same receiver, but its avatar is listed once.
  StageAvatars::Avatars targets;
  for (const auto& record : records)
    if (const Avatar target = avatars->ByUserId(record.receivedUserId); target && !std::ranges::count(targets, target))
      targets.push_back(target);
  // Comes before the zoom test, so the act plays even when another close-up holds the cameras; the
  // skill's name and its own close-up are then left out.
  actor->ActionCheck(records, targets);

  if (CheckAnyCameraZoom()) return;
  if (first.cardMstId > 0 && actor->isMyCharacter) {
    ShowOwnSkill(actor, first);
  } else if (actor->isBoss) {
    ShowBossSkill(actor, first);
  }
}

void QuestBattlePlayManager::ShowOwnSkill(const Avatar& actor, const Influences::value_type& record) {
  if (BattleConfig::QuestCameraZoom) {
    // When the first record's receiver is not on the Rhs, the list of enemies stays empty and the
    // picture keeps to the actor.
    const bool isAttack = !!Members::FindByUserIdAndSide(record.receivedUserId, SideType::Rhs);
    const auto enemies = avatars->All([&](auto& one) { return isAttack && one.isEnemy && one.GetObject().IsActive(); });
    const Vector2 focus = FocusOnSkill(actor, enemies, cameraGroup->HalfWidthAt(ownSkillDegrees));
    ActionCloseUp(zoomPlayerActCheck, focus, ownSkillDegrees, 1);
  }
  const auto card = CardMstModelRepository::GetByCardMstId(record.cardMstId);
  const auto skill = SkillMstModelRepository::GetBySkillId(record.skillMstId);
  CurrentScreen::Send<IQuestBattleUiEventHandler>(
      [&](auto& screen) { screen.OnSkillNameView(true, card->rarity, skill->name); });
}

void QuestBattlePlayManager::ShowBossSkill(const Avatar& actor, const Influences::value_type& record) {
  const auto skill = SkillMstModelRepository::GetBySkillId(record.skillMstId);
  // A skill without a name gets no close-up either.
  if (skill->name.empty()) return Log::Warning("empty skill name");
  CurrentScreen::Send<IQuestBattleUiEventHandler>([&](auto& screen) { screen.OnSkillNameView(false, 0, skill->name); });
  // Half the step position lies midway between the stage's origin and the boss: a step to (4, 2)
  // gives (2, 1).
  ActionCloseUp(zoomBossActCheck, actor->StepPos() / 2, 2, 0.6f);
}

// The flag stays up through the move in, the hold and the return, which blocks further skill
// close-ups for that time. The lambdas refer to the caller's flag itself, so they may run long
// after this method has returned.
void QuestBattlePlayManager::ActionCloseUp(bool& check, Vector2 focus, float degrees, float hold) {
  check = true;
  cameraGroup->MoveIn({.focus = focus, .degrees = degrees, .seconds = actionCloseUpTime}, [this, &check, hold] {
    const auto end = [&check] { check = false; };
    // A boss's set piece may have taken the cameras meanwhile, and brings them back itself.
    if (zoomBossGeneralCheck)
      end();
    else
      ZoomEnd(hold, end);
  });
}

void QuestBattlePlayManager::OnArtAct(const Data::QuestBattle::QuestBattleStartArtData& data) {
  // The order of the tests matters: an empty art leaves before artViewCheck is raised, as no
  // routine would follow to lower it.
  if (data.artInfluence.empty() || std::exchange(artViewCheck, true)) return;
  for (const auto& influence : data.artInfluence) {
    const Avatar avatar = avatars->ByUserId(influence.receivedUserId);
    // AwaitArt goes out before the routine's two-second pause; MeetArt answers it there once the
    // hit is shown.
    if (avatar && avatar->statusGroupManagerQuest && influence.ActionFlag() == ActionFlag::Damage)
      avatar->statusGroupManagerQuest->AwaitArt();
  }
  StartTask(SummonStartAffect(data.artInfluence));
}

// Keeps its own copy of the influences because it runs for over 3 seconds: 2 before the first, a
// frame after each one shown, and 1 at the end.
Routine QuestBattlePlayManager::SummonStartAffect(std::vector<QuestBattleArtInfluenceData> artData) {
  co_await Seconds(2);
  for (const auto& influence : artData) {
    if (!Members::FindByUserId(influence.receivedUserId)) continue;
    const Avatar avatar = avatars->ByUserId(influence.receivedUserId);
    if (!avatar) artViewCheck = false;
    if (avatar && avatar->isAlive) {
      scenery->ShowEffect(*scenery->questBattleResourceData->SpecialAttackEffect().at(SpecialAttackEffectOf(influence)),
                          {.place = avatar->Position(), .trigger = 1, .lifeTime = 3});
      if (influence.ActionFlag() == ActionFlag::Damage) avatar->DamagedMotion(avatar, influence.actionValue);
      CurrentScreen::Send<IQuestBattlePlayEventHandler>([&](auto& screen) {
        screen.OnShowActionValueWithDelay(0, avatar->UserId, influence.actionValue, influence.ActionFlag(),
                                          Validness::Normal, AttackMeansType::None, 1, false, true);
      });
    }
    // Stands apart from the isAlive test, so the panel of a fallen avatar gets MeetArt and the HP
    // unlock too.
    if (avatar && avatar->statusGroupManagerQuest) {
      avatar->statusGroupManagerQuest->MeetArt();
      CurrentScreen::Send<EventHandler::Battle::IBattleEventHandler>(
          [&](auto& screen) { screen.OnUnlockUpdateHpData({avatar->UserId}); });
    }
    co_await NextFrame();
  }
  co_await Seconds(1);
  artViewCheck = false;
}

// Hides the markers of the whole side before showing one, so a rank that nobody holds leaves none.
// For the other side it also clears isSelected on everyone but the new target, whose own value is
// left as it was.
void QuestBattlePlayManager::ChangeOwnTarget(int memberRank, bool isOwn) {
  for (const Avatar& avatar : avatars->OfSide(isOwn)) {
    avatar->TargetMarkerHide(true);
    if (!isOwn && avatar->standPositionNumber != memberRank) avatar->isSelected = false;
  }
  const Avatar target =
      avatars->First([&](auto& one) { return one.isOwn == isOwn && one.standPositionNumber == memberRank; });
  if (target) target->UserTargetMarkerShow();
}

bool QuestBattlePlayManager::GetTargetPosition(int receivedUserId, ActionFlag actionFlag, Callback<Vector3> callback,
                                               bool isMainCharacter) {
  const Avatar avatar = avatars->ByUserId(receivedUserId);
  const bool isOfHp = actionFlag == ActionFlag::Damage || actionFlag == ActionFlag::Recovery ||
                      actionFlag == ActionFlag::FourConsecutiveHits;
  if (!avatar) {
    callback({});
  } else if (questType == QuestType::Pelq) {
    callback(PlaceOf(avatar->buffPos));
  } else if (isOfHp) {
    callback(PlaceOf(avatar->damagePos));
  } else if (std::exchange(buffType, !buffType)) {
    // The exchange yields the old value and buffType starts false, so the first buff goes to
    // buffPos2, the second comes here, and so on in turn. The turn is shared by all avatars, not
    // kept for each.
    callback(PlaceOf(avatar->buffPos) + Vector3{0, isMainCharacter ? BattleConfig::MyCharacterBuff1YPosOffset : 0});
  } else {
    callback(PlaceOf(avatar->buffPos2));
  }
  return !!avatar;
}

void QuestBattlePlayManager::OnSpineEventKeyCheck(const std::string& keyName, int userId) {
  const Avatar avatar = avatars->ByUserId(userId);
  if (avatar && avatar->GetObject().IsActive()) avatar->StartTask(avatar->SpineEventKeyCheck(keyName));
}

void QuestBattlePlayManager::PlayArtVoice() {
  if (const Avatar own = avatars->MyCharacter()) own->PlayArtVoice();
}

void QuestBattlePlayManager::GetRewardItem(Ref<SceneObject> target, int rewardValue, float viewSize) {
  if (rewardValue <= 0) return;
  scenery->ShowEffect(*scenery->questBattleResourceData->getRewardItem,
                      {.place = PlaceOf(target), .size = viewSize, .trigger = rewardValue, .lifeTime = 2});
  // A value above 3 still shows the effect, but has no chest sound and refreshes no count.
  if (rewardValue > Gold) return;
  PlaySe(rewardValue == Gold     ? &IQuestBattleSoundConfig::SeTreasureBoxOpenGold
         : rewardValue == Silver ? &IQuestBattleSoundConfig::SeTreasureBoxOpenSilver
                                 : &IQuestBattleSoundConfig::SeTreasureBoxOpenBronze);
  StartTask(RefreshRewardView(rewardValue, chestCountDelay));
}

}  // namespace Varek::Manager::QuestBattle
