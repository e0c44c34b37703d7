/*
 * Turns the member lists of two guilds into avatars on the stage and then decides which of them
 * can be seen. Prepare has the stands made ahead of time; Create takes them, fills them through
 * Add and hands the avatars to InitAvatars, which dresses them over several frames. The lookups
 * and ShowOnly share characterActionList, where own members come before enemies. Create returns
 * before the figures are loaded; isFinishAvatarInit turns true once the whole queue is through.
 */
#include "game/manager/gvg_battle/stage/GvgStageAvatars.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"
#include "game/manager/gvg_battle/stage/GvgBattlePlayManager.h"
#include "game/manager/quest_battle/stage/StageAvatars.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/common/battle/status/CharacterStatusUiView.h"

namespace Varek::Manager::GvgBattle {

namespace {

using Data::GvgBattle::PartySequenceType;
using EventHandler::GvgBattle::IGvgBattlePlayEventHandler;
using QuestBattle::StageAvatars;
using View::Character::CharacterActionView;
using View::Character::SpineMecanimEvents;
using Repository = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

constexpr float size = GvgBattlePlayManager::characterSpineSize;
constexpr size_t firstOwn = 5, firstEnemies = 6;  // these load before the others

// The rank decides, not the place in the list. Prepare counts with this test and Add filters with
// it, so the same lists need just as many stands as were ordered.
bool IsShown(const GvgStageAvatars::Member& member) {
  return member->memberRank <= GvgBattlePlayManager::viewMemberCount;
}
int CountShown(const GvgStageAvatars::Members& members) {
  return static_cast<int>(std::ranges::count_if(members, IsShown));
}

}  // namespace

// --- Who is there

GvgStageAvatars::Avatars GvgStageAvatars::All(const Test& fits) const {
  Avatars found;
  for (const Avatar& avatar : characterActionList)
    if (avatar && fits(*avatar)) found.push_back(avatar);
  return found;
}

// Null entries are passed over before fits is asked; nullptr when nobody fits.
GvgStageAvatars::Avatar GvgStageAvatars::First(const Test& fits) const {
  const auto found = std::ranges::find_if(characterActionList, [&](const Avatar& one) { return one && fits(*one); });
  return found == characterActionList.end() ? nullptr : *found;
}

GvgStageAvatars::Avatar GvgStageAvatars::ByUserId(int userId) const {
  return First([&](auto& avatar) { return avatar.UserId == userId; });
}

GvgStageAvatars::Avatar GvgStageAvatars::MyCharacter() const {
  return First([](auto& avatar) { return avatar.isMyCharacter; });
}

// --- Where they stand

Ref<SceneObject> GvgStageAvatars::SlotOf(CharacterPositionMap map, int rank) const {
  // An unknown map falls back to the first formation, so at least one must be wired.
  const auto formation =
      std::ranges::find_if(spineCharacterPositionMap, [map](auto& each) { return each->map == map; });
  const auto& places =
      (formation == spineCharacterPositionMap.end() ? spineCharacterPositionMap.at(0) : *formation)->positions;
  // With 15 places, rank 3 gives index 2, while rank 0 (LastSlot) and rank 16 both give index 14.
  // A formation needs at least one place.
  return places.at(rank >= 1 && rank <= std::ssize(places) ? static_cast<size_t>(rank) - 1 : places.size() - 1);
}

Vector3 GvgStageAvatars::PlaceOf(CharacterPositionMap map, int rank, bool isMirrored) const {
  const Vector3 place = SlotOf(map, rank)->GetTransform().StagePosition();
  return isMirrored ? Vector3{-place.x, place.y, place.z} : place;
}

// --- Making them

void GvgStageAvatars::Prepare(const Members& own, const Members& enemies) {
  StartTask(ownSlots.Make(characterPositionSlot, OwnSpineContainer, CountShown(own)));
  StartTask(enemySlots.Make(characterPositionSlotEnemy, EnemySpineContainer, CountShown(enemies)));
}

void GvgStageAvatars::Create(const Battle& battle, const Members& own, const Members& enemies) {
  for (const Member& member : own) Add(battle, member, true);
  // Splits the list between the guilds. This counts on an empty list before Create, as older
  // avatars would pass for own ones.
  const size_t ownCount = characterActionList.size();
  for (const Member& member : enemies) Add(battle, member, false);

  // With 15 on each side the queue becomes own 1-5, enemies 1-6, own 6-15, enemies 7-15.
  Avatars order(characterActionList.begin(), characterActionList.begin() + static_cast<ptrdiff_t>(ownCount));
  for (size_t i = ownCount; i < characterActionList.size(); i++) {
    // With only 3 own avatars the enemies start at place 3 instead of 5, which keeps the insert
    // position within the queue.
    const size_t place = std::min(firstOwn, ownCount) + i - ownCount;
    const bool isEarly = place < firstOwn + firstEnemies;
    order.insert(isEarly ? order.begin() + static_cast<ptrdiff_t>(place) : order.end(), characterActionList[i]);
  }
  // The coroutine owns the queue it is given, so the list outlives this call.
  StartTask(InitAvatars(std::move(order)));
}

void GvgStageAvatars::Add(const Battle& battle, const Member& member, bool isComrade) {
  if (!IsShown(member)) return;
  const int rank = member->memberRank;
  const bool isMyCharacter = member->userId == battle.ownUserId;
  const bool isAtFront = isComrade && battle.isOwnFront;
  const auto stand = SlotOf(isAtFront ? CharacterPositionMap::NormalFront : CharacterPositionMap::NormalBack,
                            isMyCharacter && !isAtFront ? LastSlot : rank);
  const Avatar view = isComrade ? ownSlots.Take(characterPositionSlot, *OwnSpineContainer)
                                : enemySlots.Take(characterPositionSlotEnemy, *EnemySpineContainer);
  StageAvatars::PutSlot(view->GetObject(), (isComrade ? "Own" : "Enemy") + std::to_string(rank), *stand);
  view->GetObject().GetTransform().SetScale({0, 0});

  view->standPositionNumber = rank;
  view->UserId = member->userId;
  view->partySequence = member.PartySequence();
  view->side = member.Side();
  view->isOwn = isComrade;
  view->isEnemy = !isComrade;
  view->isMyCharacter = isMyCharacter;
  // This goes by rank alone, while standMapNumber follows the member's own state and keeps its
  // former value if that is neither front nor back.
  view->isFront = rank <= frontRowSize;
  view->myMemberRecordGuildId = member->guildDataId;
  if (member.IsFront()) view->standMapNumber = CharacterPositionMap::NormalFront;
  if (member.IsBack()) view->standMapNumber = CharacterPositionMap::NormalBack;

  const auto figure = StageAvatars::AddFigure(characterSpine, *view, size);
  figure->GetObject().GetTransform().SetMirrored(!isComrade);
  figure->playerIsOwnTeam = member.IsOurSide();
  figure->MecanimEvents()->characterUseType = SpineMecanimEvents::GameType::Gvg;

  // The screen hands its panel back through this. It has to do so during Send: a panel that comes
  // later is kept, but misses the isMyCharacter mark below.
  const IGvgBattlePlayEventHandler::StatusCallback keepPanel = [view](auto panel) { view->characterStatus = panel; };
  CurrentScreen::Send<IGvgBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnInstantiateStatusUi(member, view, keepPanel); });
  if (view->characterStatus) view->characterStatus->isMyCharacter = isMyCharacter;
  view->Init(battle.stage, battle.resources, effectManager, &figure->GetObject(), member, {}, size, battle.isSpectate,
             battle.isVOZTournament);
  view->spineCharacterMagic->GetObject().SetActive(isMyCharacter);
  view->coolTimer->GetObject().SetActive(isMyCharacter);
  // Joins the list last, so a lookup made during the Send above does not find this view yet.
  characterActionList.push_back(view);
}

Routine GvgStageAvatars::InitAvatars(Avatars queue) {
  co_await NextFrame();  // thirty stands are enough for one
  for (const Avatar& avatar : queue) {
    const auto member = Repository::FindByUserId(avatar->UserId);
    const auto job = member ? CharacterModelRepository::MakeByCharacterMstId(member->characterMstId) : nullptr;
    if (!job) continue;  // the others are dressed all the same
    // Shared with the callback, which may run at once or some frames later. If it runs at once,
    // the loop below waits for no frame.
    const auto isDone = std::make_shared<bool>();
    const auto card = CardModelRepository::GetCardModel(member->cardMstId);
    // Holds copies of avatar, card and role. It reports done even without an animator, so such a
    // figure does not stop the queue.
    const auto done = [=, role = member->roleType](Ref<Animator> animator) {
      *isDone = true;
      avatar->weaponType = card->WeaponType();
      if (animator) animator->SetInteger("RoleType", role);
    };
    avatar->spineAvatar->Initialize(job, card, {size, size}, done);
    while (!*isDone) co_await NextFrame();
  }
  isFinishAvatarInit = true;
}

// --- Who is seen

void GvgStageAvatars::ShowOnly(const Test& isShown) {
  // A request made during the arrival is dropped, not kept for later, so it has to be repeated
  // afterwards.
  if (isArriving) return;
  for (const Avatar& avatar : characterActionList) {
    if (isShown(*avatar) && (!staysAtShip || staysAtShip(*avatar)))
      avatar->ShowCharacter();
    else
      avatar->HideCharacter();
  }
}

void GvgStageAvatars::HideCharacter(Direction direction) {
  // Turning comes before ShowOnly, so the avatars face the new way even while isArriving blocks
  // any change in who is seen.
  for (const Avatar& avatar : characterActionList) avatar->SetDirection(direction);
  const auto isOfBackRow = [](const CharacterActionView& avatar, GvgBattleGuildSide side) {
    return avatar.partySequence == PartySequenceType::Back && avatar.side == side;
  };
  if (direction == Direction::Center)
    return ShowOnly(
        [](auto& avatar) { return avatar.isMyCharacter || avatar.partySequence == PartySequenceType::Front; });
  const auto side = direction == Direction::Left ? GvgBattleGuildSide::Rhs : GvgBattleGuildSide::Lhs;
  ShowOnly([&](auto& avatar) { return avatar.isMyCharacter || isOfBackRow(avatar, side); });
}

}  // namespace Varek::Manager::GvgBattle
