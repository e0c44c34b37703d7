/*
 * Lights the lines of a guild's way through a bracket, either growing one after another or whole
 * at once. A guild's class number picks the rounds: those numbered at or below it are lit in the
 * order that Rounds() gives. The animated way, the immediate one and the reset all go through the
 * same line methods, and the brightness comes from branchAlpha, so it has to be set before any
 * lighting. The main table adds the champion's effects after its lines.
 */
#include "game/view/gvg_tournament/GvgTournamentBranchViews.h"

#include "engine/core/Time.h"
#include "game/config/gvg_tournament/GvgTournamentDefine.h"

namespace Varek::View::GvgTournament {

// --- A line

void GvgTournamentBranchLine::Light(float brightness) {
  const Color color{brightness, brightness, brightness, 1};
  SetLength(0);
  fillImage->SetColor(color);
  cornor->SetColor(color);
  cornor->GetObject().SetActive(true);
}

bool GvgTournamentBranchLine::Grow(float length) {
  // The line's own height is the goal. With 100 to fill and steps of 8, the twelfth step reaches
  // 96 and returns true; the thirteenth is cut from 104 to 100 and returns false.
  const float whole = GetObject().GetTransform().Size().y;
  const float grown = fillImage->GetObject().GetTransform().SizeDelta().y + length;
  SetLength(std::min(grown, whole));
  return grown < whole;
}

void GvgTournamentBranchLine::Fill() { SetLength(GetObject().GetTransform().Size().y); }

void GvgTournamentBranchLine::Reset() {
  SetLength(0);
  cornor->GetObject().SetActive(false);
}

void GvgTournamentBranchLine::SetLength(float length) {
  auto& place = fillImage->GetObject().GetTransform();
  place.SetSizeDelta({place.SizeDelta().x, length});
}

// --- A guild's way

Routine GvgTournamentTableBranchView::BranchAnimation(BranchList branchList) {
  // At this speed a line of 250 takes half a second, whatever the frame rate. The list is taken by
  // value because the routine outlives the call.
  constexpr float lengthPerSecond = 500;
  for (const auto& line : branchList) {
    line->Light(branchAlpha);
    do co_await NextFrame();
    while (line->Grow(lengthPerSecond * static_cast<float>(Time::Delta())));
  }
}

void GvgTournamentTableBranchView::ShowBranchWithoutAnimation(const BranchList& branchList) {
  for (const auto& line : branchList) {
    line->Light(branchAlpha);
    line->Fill();
  }
}

void GvgTournamentTableBranchView::ResetBranch(const BranchList& branchList) {
  for (const auto& line : branchList) line->Reset();
}

Routine GvgTournamentTableBranchView::ExecuteBranchAnimation(int currentClassNo) {
  for (const Round& round : Rounds())
    if (currentClassNo >= round.classNo) co_await BranchAnimation(round.lines);
}

void GvgTournamentTableBranchView::ShowBranchWithoutAnimation(int currentClassNo) {
  for (const Round& round : Rounds())
    if (currentClassNo >= round.classNo) ShowBranchWithoutAnimation(round.lines);
}

void GvgTournamentTableBranchView::ResetBranch() {
  for (const Round& round : Rounds()) ResetBranch(round.lines);
}

// --- The champion

Routine GvgTournamentMainTableBranchView::ExecuteBranchAnimation(int currentClassNo) {
  co_await GvgTournamentTableBranchView::ExecuteBranchAnimation(currentClassNo);
  if (currentClassNo < GvgTournamentDefine::roundCount) co_return;
  burnAnime->GetObject().SetActive(true);
  explosionAnime->GetObject().SetActive(true);
  // The explosion is switched off once it has played, while the fire stays on.
  co_await Until([this] { return !explosionAnime->IsPlaying(); });
  explosionAnime->GetObject().SetActive(false);
}

void GvgTournamentMainTableBranchView::ShowBranchWithoutAnimation(int currentClassNo) {
  GvgTournamentTableBranchView::ShowBranchWithoutAnimation(currentClassNo);
  burnAnime->GetObject().SetActive(currentClassNo >= GvgTournamentDefine::roundCount);
}

void GvgTournamentMainTableBranchView::ResetBranch() {
  GvgTournamentTableBranchView::ResetBranch();
  burnAnime->GetObject().SetActive(false);
  explosionAnime->GetObject().SetActive(false);
}

}  // namespace Varek::View::GvgTournament
