/*
 * Creates the figures of the party, keeps them in formation and walks them along the lines of a
 * MapGraph. Regular members come first and temporary ones after them, and a figure's place in that
 * joint list picks its formation slot. MovePartyTo plans a timed list of legs for each figure with
 * PlanWalks, then calls Walk::Advance every frame until the last one has arrived. Each figure
 * flips through its sprites on its own in OnUpdate, while the walk only chooses which set it
 * shows.
 */
#include "game/view/quest_event_map/board/MapParty.h"

#include <cfloat>

#include "engine/core/Time.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Varek::View::QuestEventMap {

// --- A member

void MapPartyCharacter::Initialize() {
  animator->SetEnabled(false);
  PlayFlipIdle();
}

void MapPartyCharacter::PlayFlipIdle() { PlayFlip(idleSpriteNames); }
void MapPartyCharacter::PlayFlipMove(Vector2 moveAmount) {
  // A purely vertical move has x = 0 and uses the sprites for the right.
  PlayFlip(moveAmount.x < 0 ? moveLeftSpriteNames : moveRightSpriteNames);
}

// Begins at the first sprite and starts the flipping again, even if it had been stopped.
void MapPartyCharacter::PlayFlip(const SpriteNames& names) {
  targetSpriteArray.clear();
  for (const auto& name : names) targetSpriteArray.push_back(SpriteSource::Find(name));
  UpdateSpriteIndex(0);
  StartFlipAnimation();
}

void MapPartyCharacter::UpdateSpriteIndex(size_t index) {
  // An empty list keeps the present image and avoids a modulo by zero.
  if (targetSpriteArray.empty()) return;
  currentSpriteIndex = index % targetSpriteArray.size();
  charaImage->SetSprite(targetSpriteArray[currentSpriteIndex]);
}

void MapPartyCharacter::StartFlipAnimation() {
  shownTime = 0;
  isFlipping = true;
}

void MapPartyCharacter::OnUpdate() {
  // Despite its name, the value is used as the seconds that one sprite is shown.
  const double seconds = flipFrequency;
  if (!isFlipping || seconds <= 0) return;
  shownTime += Time::Delta();
  if (shownTime < seconds) return;
  // The excess carries over: at 0.25 seconds a sprite, 0.3 leaves 0.05 for the next one. A long
  // frame still moves on by a single sprite.
  shownTime = std::fmod(shownTime, seconds);
  UpdateSpriteIndex(currentSpriteIndex + 1);
}

// --- The party

void MapParty::CreateParty(const Members& characterPrefabList, std::vector<Vector2> partyFormation) {
  Clear();
  formation = std::move(partyFormation);
  for (const auto& prefab : characterPrefabList) characterList.push_back(CreateCharacter(prefab));
}

void MapParty::Clear() {
  for (const auto& member : Whole())
    if (member) member->GetObject().DestroyNow();
  characterList.clear();
  temporaryCharacterQueue.clear();
}

// The order matters to callers: with three regular members, the first temporary one has index 3.
MapParty::Members MapParty::Whole() const {
  Members whole = characterList;
  whole.insert(whole.end(), temporaryCharacterQueue.begin(), temporaryCharacterQueue.end());
  return whole;
}

Ref<MapPartyCharacter> MapParty::CreateCharacter(const Ref<MapPartyCharacter>& prefab) {
  const auto member = PlaceCopy(prefab, GetObject());
  member->Initialize();
  return member;
}

void MapParty::SetCharactersPosition(const MapGraph& graph, int indexTarget) {
  const Vector2 target = graph.GetSpace(indexTarget)->GetPosition();
  for (size_t i = 0; const auto& member : Whole()) member->SetPosition(target + GetFormationOffset(i++));
  SortCharactersOrder();
}

// Who stands lower on the map stands in front.
void MapParty::SortCharactersOrder() {
  Members order = Whole();
  // Siblings are numbered from the highest y down, so heights 30, 10 and 20 get 0, 2 and 1. The
  // stable sort keeps figures of equal height from swapping places.
  std::ranges::stable_sort(order, std::greater(), [](const auto& member) { return member->GetPosition().y; });
  for (int i = 0; const auto& member : order) member->GetObject().SetSiblingIndex(i++);
}

void MapParty::CreateTemporaryCharacter(const Ref<MapPartyCharacter>& characterPrefab) {
  const Vector2 leader = characterList.at(0)->GetPosition();
  const auto member = CreateCharacter(characterPrefab);
  // The leader's position already contains the offset of slot 0, so that is taken off again. With
  // the leader at x 110, slot 0 at 10 and the new slot at -30, the figure stands at 70.
  member->SetPosition(leader + GetFormationOffset(characterList.size()) - GetFormationOffset(0));
  member->SetVisible(true);
  temporaryCharacterQueue.push_back(member);
  SortCharactersOrder();
}

void MapParty::DestroyLeadTemporaryCharacter() {
  if (!IsTemporaryCharacterValid()) return;
  temporaryCharacterQueue.front()->GetObject().DestroyNow();
  temporaryCharacterQueue.pop_front();
}

Routine MapParty::PlayAnimation(std::string stateName) {
  std::vector<TaskHandle> playing;
  // All tasks are started before the first is awaited, so the figures play together and the
  // routine ends with the slowest.
  for (const auto& member : Whole())
    playing.push_back(member->StartTask(MapUtility::PlayAnimatorAnimation(member->animator, stateName, true)));
  for (const auto& task : playing) co_await task;
}

void MapParty::SwitchFlipAnimation(bool toggle) {
  for (const auto& member : Whole()) {
    if (toggle)
      member->StartFlipAnimation();
    else
      member->StopFlipAnimation();
  }
}

void MapParty::SwitchVisibility(int index, bool toggle) { Whole().at(static_cast<size_t>(index))->SetVisible(toggle); }
void MapParty::SwitchVisibility(bool toggle) {
  for (const auto& member : Whole()) member->SetVisible(toggle);
}

// --- The walk

void MapParty::Walk::Add(Leg leg) {
  end += leg.seconds;
  legs.push_back(std::move(leg));
}

// Takes the time since the whole move began, not a frame's share. One call may finish several
// legs: with legs of 0.2 and 0.3 seconds from 0, time 0.4 completes the first and puts the figure
// two thirds along the second.
void MapParty::Walk::Advance(float time) {
  float legStart = start;
  for (size_t i = 0; i < leg; i++) legStart += legs[i].seconds;
  while (leg < legs.size() && member && time >= legStart) {
    const Leg& now = legs[leg];
    // Done once for each leg, as PlayFlipMove goes back to the first sprite and would freeze the
    // flipping if called every frame.
    if (!std::exchange(isLegBegun, true)) member->PlayFlipMove(now.moveAmount);
    const float passed = time - legStart;
    const bool isOver = passed >= now.seconds;
    // A finished leg is placed at exactly 1, which also keeps a leg of zero seconds from dividing
    // by zero.
    member->SetPosition(now.place(isOver ? 1 : passed / now.seconds));
    if (!isOver) return;
    legStart += now.seconds;
    isLegBegun = false;
    if (++leg < legs.size()) continue;
    member->PlayFlipIdle();
    // Has to follow PlayFlipIdle, which starts the flipping.
    member->StopFlipAnimation();
  }
}

// All walk the lines on the leader's slot. Each sets off when those before it have had the time to get there.
std::vector<MapParty::Walk> MapParty::PlanWalks(const Ref<MapGraph>& graph, const std::vector<int>& way,
                                                float speed) const {
  const auto straight = [](Vector2 from, Vector2 to, float seconds) {
    return Leg{seconds, to - from, [=](float progress) { return from * (1 - progress) + to * progress; }};
  };
  const Vector2 base = GetFormationOffset(0);
  const auto placeOf = [&](int space) { return graph->GetSpace(space)->GetPosition(); };
  const Vector2 from = placeOf(way.front()), to = placeOf(way.back());
  std::vector<Walk> walks;
  float start = 0;
  for (size_t i = 0; const auto& member : Whole()) {
    Walk walk{.member = member, .start = start, .end = start};
    const Vector2 offset = GetFormationOffset(i);
    const float seconds = WayToLeader(i++) / speed;
    // A figure already on the leader's slot gets no legs for stepping over and back.
    const bool isBeside = seconds * speed > FLT_MIN;
    if (isBeside) walk.Add(straight(from + offset, from + base, seconds));
    for (size_t step = 1; step < way.size(); step++) {
      const int a = way[step - 1], b = way[step];
      // The closure holds copies because the legs outlive this function. Where no line joins two
      // spaces, the distance is 0 and the leg takes no time.
      walk.Add({graph->CalcEdgeDistance(a, b) / speed, placeOf(b) - placeOf(a),
                [=](float progress) { return graph->GetEdgePosition(a, b, progress) + base; }});
    }
    if (isBeside) walk.Add(straight(to + base, to + offset, seconds));
    walks.push_back(std::move(walk));
    // If WayToLeader gives 0, 4 and 6 at speed 2, the figures set off at 0, 0 and 2 seconds and
    // reach the leader's slot at 0, 2 and 5.
    start += seconds;
  }
  return walks;
}

Routine MapParty::MovePartyTo(Ref<MapGraph> graph, int indexFrom, int indexTo, float duration) {
  static constexpr int framesBetweenSorts = 3;
  const auto way = graph->GeneratePathIndexList(indexFrom, indexTo);
  const size_t count = Whole().size();
  float length = graph->CalcEdgeDistance(indexFrom, indexTo);
  for (size_t i = 0; i < count; i++) length += WayToLeader(i);
  // The last figure waits for the others, steps over, walks the lines and steps back, so its own
  // way counts twice. With lines of 20 and ways of 0, 4 and 6 the length is 36; a duration of 18
  // gives speed 2, and the last figure arrives at 2 + 3 + 10 + 3 = 18.
  if (!formation.empty()) length += WayToLeader(formation.size() - 1);
  if (length > 0 && duration > 0) {
    auto walks = PlanWalks(graph, way, length / duration);
    float end = 0;
    for (const auto& walk : walks) end = std::max(end, walk.end);
    int frame = 0;
    for (float time = 0;; time += static_cast<float>(Time::Delta())) {
      for (auto& walk : walks) walk.Advance(time);
      if (frame++ % framesBetweenSorts == 0) SortCharactersOrder();
      if (time >= end) break;
      co_await NextFrame();
    }
  }
  // Also serves a move without length or duration, which puts the party at its target at once.
  SetCharactersPosition(*graph, indexTo);
  // Advance stopped each figure on arrival; this sets them all flipping again together.
  for (const auto& member : Whole()) member->PlayFlipIdle();
}

}  // namespace Varek::View::QuestEventMap
