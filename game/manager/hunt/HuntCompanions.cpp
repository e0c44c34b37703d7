/*
 * Moves a row of figures along the hunter's recent places, each companion reading the trail ten
 * steps further back than the one before it. Create fills the list of units and Clear empties it
 * together with the trail; the moves in between walk that list and pass over units whose object is
 * gone. Follow replaces its tweens from frame to frame, while the runs to a wave or an attack
 * start theirs once and let them play out.
 */
#include "game/manager/hunt/HuntCompanions.h"

#include "engine/core/Random.h"

namespace Varek::Manager::Hunt {

namespace {

void SetFlag(const HuntCompanions::PartnerUnit& unit, const char* name, bool value) {
  if (unit.animator) unit.animator->SetBool(name, value);
}
void Play(const HuntCompanions::PartnerUnit& unit, const char* state) {
  if (unit.animator) unit.animator->Play(state);
}

}  // namespace

void HuntCompanions::Create(int partnerNum, SceneObject& rootTemplate, SceneObject& figure, SceneObject& parent,
                            Vector2 scale, const std::function<void(SceneObject& figure, int index)>& dress) {
  constexpr double growTime = 0.2, firstDelay = 1;
  Clear();
  baseScale = scale;
  for (int i = 0; i < partnerNum; i++) {
    const auto root = SceneObject::Instantiate(rootTemplate, &parent);
    const auto copy = SceneObject::Instantiate(figure, root.Get());
    root->SetActive(true);
    copy->GetTransform().SetLocalStagePosition({});
    dress(*copy, i);
    root->GetTransform().SetScale({});
    // From scale zero the figures grow one after the other: the first starts after 1.2 seconds,
    // the second after 1.4.
    Tween::Scale(*root, baseScale, growTime).SetDelay(growTime * (i + 1) + firstDelay);
    partnerUnitList.push_back({root, copy->GetComponent<Animator>()});
    SetFlag(partnerUnitList.back(), "RunPig", true);
  }
}

void HuntCompanions::Clear() {
  for (const auto& unit : std::exchange(partnerUnitList, {}))
    if (unit.character) unit.character->Destroy();
  ForgetTrail();
}

void HuntCompanions::Follow(Vector3 hunter, bool isRunning, double seconds, Ease ease) {
  constexpr float secondsPerUnit = 0.05f;
  // Just enough for the last companion: three of them keep 31 places and read those at index 21,
  // 11 and 1.
  const size_t longest = partnerUnitList.size() * stepsApart + 1;
  for (int n = isRunning ? steps.Take(seconds) : 0; n > 0; n--) {
    mainPosList.push_back(hunter);
    if (mainPosList.size() > longest) mainPosList.pop_front();
  }
  for (size_t i = 0; i < partnerUnitList.size(); i++) {
    const auto& unit = partnerUnitList[i];
    const size_t behind = stepsApart * (i + 1);
    // With a shorter trail the unsigned index below would wrap around, so a companion waits until
    // enough places are known.
    const bool follows = isRunning && mainPosList.size() >= behind;
    SetFlag(unit, "RunPigClean", follows);
    if (!follows || !unit.character) continue;
    // Played only when another state is on, as a new start in each frame would hold the animation
    // at its beginning.
    if (unit.animator && !unit.animator->CurrentState().IsName("OsoujiDash")) Play(unit, "OsoujiDash");
    const Vector3 place = mainPosList[mainPosList.size() - behind];
    const Vector3 from = unit.character->GetTransform().StagePosition();
    // The goal shifts as the trail grows, so the earlier move has to end before the next begins. A
    // way of 2 units takes 0.1 seconds.
    Tween::Kill(*unit.character);
    Tween::MoveOnStage(*unit.character, place, secondsPerUnit * (place - from).Length()).SetEase(ease);
  }
}

void HuntCompanions::Stop() {
  for (const auto& unit : partnerUnitList) {
    SetFlag(unit, "RunPigClean", false);
    SetFlag(unit, "Run", false);
  }
}

// They dash out of sight and come in again from there.
void HuntCompanions::RunToNextWave() {
  for (size_t i = 0; i < partnerUnitList.size(); i++) {
    const PartnerUnit unit = partnerUnitList[i];
    if (!unit.character) continue;
    const auto place = static_cast<float>(i);
    // These callbacks run after the loop is over, so each holds its own copy of the unit.
    const auto arrive = [unit] {
      SetFlag(unit, "Run", false);
      Play(unit, "IdleOsouji01");
    };
    const auto comeIn = [unit, arrive] {
      SetFlag(unit, "Run", true);
      Play(unit, "Dash");
      Tween::Move(*unit.character, {}, 0.6 - Random::Range(0.0f, 0.2f)).SetEase(Ease::InSine).OnComplete(arrive);
    };
    const float x = unit.character->GetTransform().LocalStagePosition().x;
    // The first runs 4.5 units in 0.2 seconds, the third 9 units in 0.4.
    Tween::MoveX(*unit.character, x - (2.25f * place + 4.5f), 0.1f * place + 0.2f)
        .SetEase(Ease::InSine)
        .OnComplete(comeIn);
  }
}

void HuntCompanions::RunToAttack(Vector3 place) {
  constexpr double runTime = 0.5;
  for (const auto& unit : partnerUnitList) {
    if (!unit.character) continue;
    unit.character->GetTransform().SetScale({-baseScale.y, baseScale.y});
    Tween::MoveOnStage(*unit.character, place, runTime).SetEase(Ease::InOutSine);
    SetFlag(unit, "Run", true);
    Play(unit, "Dash");
  }
}

void HuntCompanions::Strike() {
  for (const auto& unit : partnerUnitList) {
    if (!unit.character) continue;
    unit.character->GetTransform().SetScale({baseScale.y, baseScale.y});
    SetFlag(unit, "Run", false);
    Play(unit, "Attack05");
  }
}

}  // namespace Varek::Manager::Hunt
