/*
 * Computes the lines of a bracket from the places of its guilds and draws them twice: dark tracks
 * at once, and lit strokes over them for winners. DrawTracks has to run first, since it fills the
 * branches that the other methods reach by index. A branch keeps only its points until Light makes
 * strokes of them, either at full length or to be grown by BranchAnimation. The final branch is
 * separate and ends at the crown.
 */
#include "game/view/voz_tournament/VozMypageTournamentMainTableBranchView.h"

#include <bit>
#include <cmath>
#include <numbers>

#include "engine/core/Time.h"
#include "engine/motion/Tween.h"
#include "game/view/common/Copies.h"

namespace Varek::View::VozTournament {

namespace {

constexpr Color plainTrack = Color::FromBytes(91, 79, 68), darkTrack = Color::FromBytes(62, 53, 44);

// Lies between the two points and reaches half its width beyond them, so that corners close.
Ref<Image> AddStroke(const Ref<Image>& prefab, SceneObject& parent, Vector2 from, Vector2 to) {
  // The points must differ, as their distance is a divisor. With a width of 4, a stroke from x 0
  // to 100 begins at -2 and is 104 long, so it ends at 102. The picture points upwards unrotated;
  // a way to the right turns it by -90 degrees.
  const auto stroke = AddCopy(prefab, &parent);
  auto& place = stroke->GetObject().GetTransform();
  const Vector2 way = to - from;
  const float length = std::hypot(way.x, way.y), width = place.SizeDelta().x;
  place.SetAnchoredPosition(from - way * (width / 2 / length));
  place.SetRotation(std::atan2(-way.x, way.y) * 180 / std::numbers::pi_v<float>);
  place.SetSizeDelta({width, length + width});
  return stroke;
}

// Parts shorter than 1 are left out. This covers points that coincide, as with a guild that has no
// neighbour or a final branch that never left the crown.
std::vector<Ref<Image>> AddStrokes(const Ref<Image>& prefab, SceneObject& parent, const std::vector<Vector2>& way) {
  std::vector<Ref<Image>> strokes;
  for (size_t i = 1; i < way.size(); i++)
    if (const Vector2 part = way[i] - way[i - 1]; std::hypot(part.x, part.y) >= 1)
      strokes.push_back(AddStroke(prefab, parent, way[i - 1], way[i]));
  return strokes;
}

}  // namespace

// --- Where the lines lie

void VozMypageTournamentMainTableBranchView::DrawTracks(const Places& left, const Places& right) {
  const Vector2 crown = hightlightCrownImage->GetObject().GetTransform().LocalPosition();
  // Starts as a line without length. The lower of the two middles replaces its beginning, but only
  // if it lies below the crown.
  finishBranch.way = {crown, crown};
  for (const Places* column : {&left, &right}) {
    if (column->empty()) continue;
    const Vector2 middle = DrawColumn(*column);
    if (middle.y < finishBranch.way[0].y) finishBranch.way[0] = middle;
  }
  AddTracks(finishBranch.way);
}

// Gives the place in the middle that it reaches.
Vector2 VozMypageTournamentMainTableBranchView::DrawColumn(Places ends) {
  // The column must not be empty. Eight guilds give 3 rounds and a step of a quarter of the way:
  // from x -400 the lines meet at -300, -200 and -100, and a last pass leads the one that is left
  // to 0. Five guilds also need 3 rounds, going from 5 to 3, 2 and 1.
  const int rounds = std::bit_width(ends.size() - 1);
  const Vector2 step{-ends[0].x / static_cast<float>(rounds + 1), 0};
  for (int round = 0; round <= rounds; round++) {
    Places next;
    for (size_t i = 0; i < ends.size(); i += 2) {
      // The last of an odd number is its own neighbour, so its line goes straight on.
      const size_t neighbour = std::min(i + 1, ends.size() - 1);
      const Vector2 meeting = (ends[i] + ends[neighbour]) / 2 + step;
      for (size_t guild = i; guild <= neighbour; guild++) {
        const Places way{ends[guild], ends[guild] + step, meeting};
        AddTracks(way);
        // Only the first pass belongs to single guilds. The light goes one step beyond the
        // meeting, to where the next round's lines turn; a lone guild has already reached the
        // middle.
        if (round == 0) branchList.push_back({{way[0], way[1], meeting, rounds > 0 ? meeting + step : meeting}, {}});
      }
      next.push_back(meeting);
    }
    ends = std::move(next);
  }
  return ends[0];
}

void VozMypageTournamentMainTableBranchView::AddTracks(const Places& way) {
  AddStrokes(trackPrefab, tracks->GetObject(), way);
}

void VozMypageTournamentMainTableBranchView::SetBaseBranchColor(bool isDefaultColor) {
  for (SceneObject* track : tracks->GetObject().Children())
    Tween::Tint(track, isDefaultColor ? plainTrack : darkTrack, 2);
}

// --- Light

void VozMypageTournamentMainTableBranchView::Light(Branch& branch) {
  // A branch that is already lit keeps its strokes, so dimming it later doesn't lay a second set
  // over them.
  if (branch.lines.empty()) branch.lines = AddStrokes(lightPrefab, lights->GetObject(), branch.way);
}

Routine VozMypageTournamentMainTableBranchView::PlayBranchEffect(Vector2 place) {
  const auto burst = AddCopy(branchEffect);
  burst->GetObject().GetTransform().SetAnchoredPosition(place);
  co_await UnscaledSeconds(2);
  burst->GetObject().Destroy();
}

// A burst where it begins; then it grows stroke by stroke, and becomes brighter.
Routine VozMypageTournamentMainTableBranchView::BranchAnimation(Branch& branch) {
  // The branch is held by reference across the waits, so branchList must not grow while this runs.
  // At 200 units a second a stroke of 300 takes 1.5 seconds and is half visible at 150.
  constexpr float lengthPerSecond = 200;
  StartTask(PlayBranchEffect(branch.way.front()));
  co_await UnscaledSeconds(branchDelaye);
  Light(branch);
  // Light makes the strokes at full length, so all are hidden before the first one grows.
  for (const auto& line : branch.lines) line->GetObject().SetActive(false);
  for (const auto& line : branch.lines) {
    line->GetObject().SetActive(true);
    auto& place = line->GetObject().GetTransform();
    const Vector2 whole = place.SizeDelta();
    for (float length = 0; length < whole.y; length += lengthPerSecond * static_cast<float>(Time::UnscaledDelta())) {
      place.SetSizeDelta({whole.x, length});
      line->SetAlpha(length / whole.y);
      co_await NextFrame();
    }
    // The loop stops short of the full length, which is therefore set exactly here.
    place.SetSizeDelta(whole);
    line->SetAlpha(1);
  }
}

Routine VozMypageTournamentMainTableBranchView::ExecuteBranchAnimation(size_t entry) {
  // With the default delays the burst comes after 1.5 seconds and the line starts to grow after 3.
  co_await UnscaledSeconds(branchEffDelaye);
  co_await BranchAnimation(branchList[entry]);
}

void VozMypageTournamentMainTableBranchView::ShowBranchWithoutAnimation(size_t entry, bool branchAlpha) {
  Light(branchList[entry]);
  if (!branchAlpha) return;
  for (const auto& line : branchList[entry].lines) Tween::Tint(line, branchColor, 0.25).SetUnscaled();
}

// --- The crown

Routine VozMypageTournamentMainTableBranchView::ExecuteBranchFinalAnimation() {
  co_await BranchAnimation(finishBranch);
  ShowCrown(*explosionAnime, 0.3);
}

Routine VozMypageTournamentMainTableBranchView::ShowBranchFinal() {
  Light(finishBranch);
  // As long as the tint in ShowBranchWithoutAnimation, so the crown appears when the other lines
  // have dimmed.
  co_await UnscaledSeconds(0.25);
  ShowCrown(*auraAnime, 0);
}

void VozMypageTournamentMainTableBranchView::ShowCrown(Particles& effect, double fadeTime) {
  effect.GetObject().SetActive(true);
  hightlightCrownImage->GetObject().SetActive(true);
  hightlightCrownImage->SetAlpha(0);
  Tween::Fade(hightlightCrownImage, 1, fadeTime).SetUnscaled();
}

}  // namespace Varek::View::VozTournament
