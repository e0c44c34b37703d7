/*
 * Turns the progress of stages into what spaces, lines and scenery on the board show. A stage's
 * data becomes a SpaceStatus, which picks the picture of a space and decides whether a line is
 * drawn. A line needs Connect before it is measured or drawn, since its length, angle and points
 * are worked out anew from where its two spaces stand. Scenery is hidden on construction and waits
 * for Activate.
 */
#include "game/view/quest_event_map/board/MapPieces.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"

namespace Varek::View::QuestEventMap {

using Model::QuestOutBattle::SpaceStatusExtension;

SpaceStatus MapUtility::ConvertToSpaceStatus(bool canPlayStage, bool hasGotFirstReward,
                                             QuestStageStatueType stageStatus) {
  // The first test that fits wins: a stage that can't be played is Closed even if its reward was
  // received, and a playable one without the first reward is New even if its status is Complete.
  if (!canPlayStage) return SpaceStatus::Closed;
  if (!hasGotFirstReward) return SpaceStatus::New;
  return stageStatus == QuestStageStatueType::Complete ? SpaceStatus::Complete : SpaceStatus::Cleared;
}

SpaceStatus MapUtility::ConvertToSpaceStatus(const Model::QuestOutBattle::QuestVarekStageModel& stage) {
  const auto& data = stage.questVarekStageDataModel;
  return ConvertToSpaceStatus(stage.CanPlayStage(), data.hasGotFirstReward, data.StageStatus());
}

Routine MapUtility::PlayAnimatorAnimation(Ref<Animator> animator, std::string stateName, bool isAutoDisabled) {
  animator->Play(stateName);
  animator->SetEnabled(true);
  const auto isPlaying = [&] {
    // A speed of zero or less would never bring normalizedTime to 1, so it counts as ended, as
    // does an animator that is gone or inactive. Without this the wait below could last forever.
    if (!animator || !animator->IsActiveAndEnabled() || animator->Speed() <= 0) return false;
    const auto state = animator->CurrentState();
    return state.IsName(stateName) && state.normalizedTime < 1;
  };
  co_await Until([&] { return !isPlaying(); });
  // Another state may have taken over, which goes on.
  const auto isLast = [&] { return animator->CurrentState().IsName(stateName) || !animator->HasState(stateName); };
  if (isAutoDisabled && animator && isLast()) animator->SetEnabled(false);
}

SpritePtr PictureOrDark(const SpritePtr& picture) { return picture ? picture : SpriteSource::Find("strip"); }

void MapSpace::SetStatus(SpaceStatus status) {
  const auto& names = spaceEachStatusSpriteArray.Get();
  const auto index = static_cast<size_t>(status);
  // A status beyond the authored names is treated like an empty name: the picture's object is
  // switched off, and the sprite it had is left as it was.
  const std::string name = index < names.size() ? names[index] : "";
  if (!name.empty()) spaceImage->SetSprite(SpriteSource::Find(name));
  spaceImage->GetObject().SetActive(!name.empty());
}

void MapSpaceConnection::Connect(Ref<MapSpace> start, Ref<MapSpace> end, bool isStaticLine) {
  startSpace = std::move(start);
  endSpace = std::move(end);
  isStatic = isStaticLine;
}

float MapSpaceConnection::CalcTotalDistance() const {
  return (endSpace->GetPosition() - startSpace->GetPosition()).Length();
}

Vector2 MapSpaceConnection::GetPosition(float t) const {
  return startSpace->GetPosition() * (1 - t) + endSpace->GetPosition() * t;
}

void MapSpaceConnection::SetVisibilityRate(float rate) {
  const Vector2 start = startSpace->GetPosition(), way = endSpace->GetPosition() - start;
  auto& line = lineImage->GetObject().GetTransform();
  // The line is laid along x and then turned. From (0, 0) to (0, 100) at rate 0.5 it is turned by
  // 90 degrees and 50 long; a static line would be 100 long.
  line.SetRotation(std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>);
  line.SetSize({(isStatic ? 1 : std::clamp(rate, 0.0f, 1.0f)) * way.Length(), line.Size().y});
  line.SetAnchoredPosition(start);
}

void MapSpaceConnection::SetVisibilityBySpaceStatus(SpaceStatus status) {
  SetVisibilityRate(SpaceStatusExtension::IsPlayable(status) ? 1 : 0);
}

MapInstallation::MapInstallation(Ref<MapAnimatorObject> object, bool isValid)
    : animatorObject(std::move(object)), isValid(isValid) {
  animatorObject->GetObject().SetActive(false);
}

void MapInstallation::Activate() const {
  animatorObject->GetObject().SetActive(true);
  animatorObject->animator->Play(isValid ? "Idle" : "Hidden");
}

}  // namespace Varek::View::QuestEventMap
