/*
 * Plays a tournament's state as one chain of coroutines: if a change is due, the former bracket
 * with its lines and a dissolve, then the latest bracket with its lines, and at last the champion.
 * The dissolve is a pair of global material values, so it acts on whatever uses them and not on
 * one view. Stored skip values decide what is still animated, and each is read before it is
 * written. Present takes its data by value because it runs on after Initialize has returned.
 */
#include "game/view/voz_tournament/VozMyPageTournamentMainView.h"

#include "game/data/voz_tournament/VozTournamentTopAnimationSkipValue.h"
#include "game/manager/se/SeManager.h"
#include "game/view/common/Copies.h"

namespace Varek::View::VozTournament {

using Watched = VozTournamentTopAnimationSkipValue;
using enum VozTournamentTopDefine::TournamentType;
using Se = VozTournamentTopDefine::VozTournamentEffectSeType;

// --- From one bracket to the next

static void SetDissolved(float share, bool isReversed) {
  Material::Globals().SetFloat("_GlobalScreenDissolveCutout", share);
  Material::Globals().SetFloat("_GlobalScreenDissolveAlphaRevers", isReversed ? 1 : 0);
}

// The resting value -1 lies outside the range from 0 to 3.5 that Dissolve runs through.
void VozMyPageTournamentMainAnimView::InitializeAnimView() { SetDissolved(-1, false); }

// Both directions raise the same value and differ only in the reverse flag. With the default
// fadeTime of 2.5 the share is 1.75 after 1.25 seconds.
Tween VozMyPageTournamentMainAnimView::Dissolve(bool isReversed) {
  constexpr float whole = 3.5f;
  SetDissolved(0, isReversed);
  return Tween::Value(0.f, whole, fadeTime, [=](float share) { SetDissolved(share, isReversed); })
      .SetEase(Ease::Linear)
      .SetUnscaled()
      .SetTarget(this);
}

// The material stays at its last value afterwards, so Appear or InitializeAnimView has to follow
// before a bracket can be seen again.
Routine VozMyPageTournamentMainAnimView::Disappear(TournamentType type) {
  DeleteEffect();
  SeManager::PlayTournamentSe(Se::TableDisappear);
  // The flare starts after 0.5 seconds and would last 3.5 more, but the dissolve takes only 2.5
  // and the DeleteEffect in Appear then cuts it off.
  if (type == Best16) StartTask(PlayEffect(best16FlareEffectOut, 0.5));
  if (type == Best8) StartTask(PlayEffect(best8FlareEffectOut, 0.5));
  co_await Dissolve(false);
}

Routine VozMyPageTournamentMainAnimView::Appear(TournamentType type) {
  DeleteEffect();
  SeManager::PlayTournamentSe(Se::TableAppear);
  if (type == Best8) StartTask(PlayEffect(best8FlareEffectIn, 0.95));
  if (type == Best4) StartTask(PlayEffect(best4FlareEffectIn, 1.05));
  co_await Dissolve(true);
  InitializeAnimView();
}

Routine VozMyPageTournamentMainAnimView::PlayEffect(Ref<Particles> effect, double delay) {
  co_await UnscaledSeconds(delay);
  // The local reference is needed because flare may hold a later effect by the time this one ends.
  const auto shown = flare = AddCopy(effect);
  co_await UnscaledSeconds(fadeTime + 1);
  if (shown) shown->GetObject().Destroy();
}

void VozMyPageTournamentMainAnimView::DeleteEffect() {
  if (flare) flare->GetObject().Destroy();
}

// --- The bracket

static VozTournamentTopDefine::TournamentType TypeOf(const VozTournamentTopTableDataRecord& table) {
  return static_cast<VozTournamentTopDefine::TournamentType>(table.tableType);
}

void VozMyPageTournamentMainView::Initialize(const VozTournamentTopMainDataRecord& tournamentData,
                                             const FlagDictionary& flagDict) {
  VozMyPageTournamentMainAnimView::InitializeAnimView();
  StartTask(Present(tournamentData, flagDict));
}

void VozMyPageTournamentMainView::InitializeNoTournamentView(const VozTournamentTopMainDataRecord& tournamentData) {
  noTournamentDataWarningText->SetText(tournamentData.noTournamentDataWarningText);
  noTournamentDataWarningText->GetObject().SetActive(true);
}

// Each step follows only when the one before it has shown its winners.
Routine VozMyPageTournamentMainView::Present(VozTournamentTopMainDataRecord data, FlagDictionary flagDict) {
  const int event = data.tournamentEventId;
  // Both refer into the coroutine's own copy of the data, so they stay valid across each co_await.
  const Table &before = data.beforeTournamentTableData, &latest = data.latestTournamentTableData;
  if (const auto type = static_cast<SwapType>(data.swapAnimationType); IsShowSwapAnimation(data)) {
    // Recorded before the change plays, unlike the lines, which ShowLines records after they are
    // drawn.
    Watched::SetVozTournamentTopSwapAnimationSkipValue(event, type);
    const auto view = ShowTable(before, flagDict);
    // Without a result on the former bracket the routine ends here, and the latest one isn't
    // shown.
    if (!co_await ShowLines(event, before, view)) co_return;
    co_await animView->Disappear(TypeOf(before));
    view->GetObject().SetActive(false);
    // Not awaited, because the latest bracket has to be filled and activated below while it
    // dissolves in. The 1.5 seconds that ShowLines waits fall within these 2.5.
    animView->StartTask(animView->Appear(TypeOf(latest)));
  }
  const auto view = ShowTable(latest, flagDict);
  if (!view || !co_await ShowLines(event, latest, view)) co_return;
  if (latest.isVictoryAnimation && TypeOf(latest) == Best4 && view->HasChampion()) co_await ShowVictory(event, view);
}

bool VozMyPageTournamentMainView::IsShowSwapAnimation(const VozTournamentTopMainDataRecord& data) const {
  const auto type = static_cast<SwapType>(data.swapAnimationType);
  const bool hasBefore =
      LayoutOf(data.beforeTournamentTableData) && !data.beforeTournamentTableData.tournamentGuildDataList.empty();
  // A former bracket without guilds or layout is passed over, and Present goes straight to the
  // latest one.
  return type != SwapType::NoAnimation && hasBefore &&
         !Watched::IsTournamentSwapAnimationSkip(data.tournamentEventId, type);
}

Ref<VozMyPageTournamentView> VozMyPageTournamentMainView::LayoutOf(const Table& table) const {
  switch (TypeOf(table)) {
    case Best16: return best16TournamentView;
    case Best8: return best8TournamentView;
    case Best4: return best4TournamentView;
    case None: break;
  }
  return {};
}

Ref<VozMyPageTournamentView> VozMyPageTournamentMainView::ShowTable(const Table& table,
                                                                    const FlagDictionary& flagDict) const {
  const auto view = LayoutOf(table);
  if (!view) return {};
  view->GetObject().SetActive(true);
  view->Initialize(table.tournamentGuildDataList, flagDict);
  return view;
}

// False: no winner has been shown.
RoutineOf<bool> VozMyPageTournamentMainView::ShowLines(int tournamentEventId, Table table,
                                                       Ref<VozMyPageTournamentView> view) {
  if (table.isNoResultYet) co_return false;
  const bool isAnim =
      table.isShowLineAnimation && !Watched::IsTournamentLineAnimationSkip(tournamentEventId, TypeOf(table));
  if (isAnim) co_await UnscaledSeconds(1.5);
  // Without animation this gives true even if no guild is highlighted, so only an animated round
  // can end here.
  if (!co_await view->ExecuteBranchAnimation(isAnim)) co_return false;
  Watched::SetVozTournamentTopLineAnimationSkipValue(tournamentEventId, TypeOf(table));
  co_return true;
}

Routine VozMyPageTournamentMainView::ShowVictory(int tournamentEventId, Ref<VozMyPageTournamentView> view) {
  if (Watched::IsTournamentVictoryAnimationSkip(tournamentEventId)) {
    co_await view->ExecuteBranchFinishNoAnimation();
  } else {
    Watched::SetVozTournamentTopVictoryAnimationSkipValue(tournamentEventId);
    co_await view->ExecuteBranchFinishAnimation();
  }
}

}  // namespace Varek::View::VozTournament
