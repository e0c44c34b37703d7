/*
 * Turns gears and plays a sound as a list is scrolled, driven by the list's value changes.
 */
#include "game/view/gvg_tournament_bookie/GearMoveView.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/data/Format.h"

namespace Varek::View::GvgTournamentBookie {

static constexpr const char *CUE_SHEET = "se_vote_gear_001", *CUE_NAME = "se_vote_gear_001@001";

void GearParameter::GearRotate(float pos) {
  // The angle follows from the position alone and doesn't add up: at speed 360, position 0.25
  // gives 90, or -90 with direction -1.
  GetObject().GetTransform().SetRotation(speed * pos * static_cast<float>(direction));
}

void GearMoveView::Initialize(const Ref<ScrollView>& list) {
  // A second call with the same list would otherwise register the handlers twice.
  if (scrollRect == list) return;
  scrollRect = list;
  list->onValueChanged.Add({this, &GearMoveView::ListenerMethod});
  if (Number) Number->onValueChanged.Add({this, &GearMoveView::TextUpdate});
  SoundManager::Instance()->LoadCueSheet(CUE_SHEET);
}

void GearMoveView::ListenerMethod(Vector2 value) {
  constexpr float interval = 0.05f;
  // From 0, a move to 0.04 is silent; 0.06 sounds and becomes the new mark, so the next sound
  // needs more than 0.11 or less than 0.01.
  if (std::abs(value.x - playSeDistance) > interval) {
    SoundManager::Instance()->Play(CUE_SHEET, CUE_NAME);
    playSeDistance = value.x;
  }
  for (const auto& gear : gearList) gear->GearRotate(value.x);
}

void GearMoveView::TextUpdate(float value) {
  if (CurrentCue) CurrentCue->SetText(Engine::FormatNumber(value, ""));
}

}  // namespace Varek::View::GvgTournamentBookie
