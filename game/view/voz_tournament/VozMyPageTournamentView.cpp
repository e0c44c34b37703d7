/*
 * Builds a bracket from a list of guilds and plays its result. Initialize puts one half of the
 * list in each column and hands the inner edges of the entries to the branch view, which draws the
 * lines between them. From then on an entry and its line are found by the same index, so both
 * sides must keep the list's order. The round's winners are shown first; the champion's finish
 * builds on their lit frames and lines.
 */
#include "game/view/voz_tournament/VozMyPageTournamentView.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/manager/se/SeManager.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::View::VozTournament {

using Data::VozTournament::VozTournamentTopDefine;
using GuildState = VozTournamentTopDefine::TournamentGuildState;
using enum VozTournamentTopDefine::VozTournamentEffectSeType;

// All pictures and words of the brackets dissolve together.
static const MaterialPtr& DissolveMaterial() {
  // One material for all brackets, created at the first call and never freed, so no destructor
  // runs on it when the program ends.
  static const MaterialPtr& material = *new MaterialPtr(Material::Of("ScreenDissolve"));
  return material;
}

static Routine PlaySeLater(VozTournamentTopDefine::VozTournamentEffectSeType type, double seconds) {
  co_await UnscaledSeconds(seconds);
  SeManager::PlayTournamentSe(type);
}

// --- A guild

static void FadeIn(CanvasGroup& group, float alpha, double seconds) {
  group.GetObject().SetActive(true);
  group.SetAlpha(0);
  Tween::Fade(group, alpha, seconds).SetUnscaled();
}

void VozMyPageGuildEntryView::Initialize(const VozTournamentTopGuildDataRecord& guildData,
                                         const FlagDictionary& flagDict) {
  guild = guildData;
  guildNameText->SetText(WithoutEffect(guild.name));
  ShowGuildFlag(*flagImage, guild.countryCode, flagDict);
  button->SetGuildDataId(guild.guildDataId);
  button->SetInteractable(guild.isCanGoToDetail);
}

bool VozMyPageGuildEntryView::IsHighlight() const { return guild.state == static_cast<int>(GuildState::Hightlight); }

// A guild whose state is neither Disable nor Hightlight keeps its look.
void VozMyPageGuildEntryView::PlayHightlight(bool isAnim) {
  const double time = isAnim ? fadeTime : 0;
  if (guild.state == static_cast<int>(GuildState::Disable)) FadeIn(*disableCanvasGroup, 1, time);
  if (!IsHighlight()) return;
  FadeIn(*hightlightCanvasGroup, 1, time);
  if (isAnim) Flash();
}

// Acts only on guilds that PlayHightlight has framed. The champion keeps its frame; the others
// lose theirs and are greyed at 0.5, half as strongly as the guilds that were already out.
void VozMyPageGuildEntryView::PlayFinishHightlight(bool isAnim) {
  if (!IsHighlight()) return;
  if (IsVictory()) {
    if (isAnim) Flash();
    return;
  }
  const double time = isAnim ? fadeTime : 0;
  Tween::Fade(hightlightCanvasGroup, 0, time).SetUnscaled();
  FadeIn(*disableCanvasGroup, 0.5f, time);
}

// With the default fadeTime of 0.5 it takes one second to rise and one to fall. The flash stays
// active afterwards, with alpha 0.
void VozMyPageGuildEntryView::Flash() {
  const auto& flash = hightlightFrontCanvasGroup;
  flash->GetObject().SetActive(true);
  flash->SetAlpha(0);
  Sequence()
      .Append(Tween::Fade(flash, 1, 2 * fadeTime))
      .Append(Tween::Fade(flash, 0, 2 * fadeTime))
      .SetUnscaled()
      .SetTarget(flash);
}

// --- The bracket

void VozMyPageTournamentView::OnCreate() {
  // Particles are graphics too, but keep their own material and so don't take part in the
  // dissolve.
  for (const auto& part : GetObject().GetComponentsInChildren<Graphic>(true))
    if (!dynamic_cast<Particles*>(part.Get())) part->SetMaterial(DissolveMaterial());
}

void VozMyPageTournamentView::Initialize(const std::vector<VozTournamentTopGuildDataRecord>& guilds,
                                         const FlagDictionary& flagDict) {
  DestroyCopies(entries);
  // With an odd number the right column gets the additional guild: of five, two stand left and
  // three right.
  const std::span all(guilds);
  const auto left = AddColumn(all.first(guilds.size() / 2), true, flagDict);
  const auto right = AddColumn(all.subspan(guilds.size() / 2), false, flagDict);
  branchView->DrawTracks(left, right);
}

// Gives the places at their inner edges.
std::vector<Vector2> VozMyPageTournamentView::AddColumn(std::span<const VozTournamentTopGuildDataRecord> guilds,
                                                        bool isLeft, const FlagDictionary& flagDict) {
  // Entries are spread evenly around the middle. In an area of 1000 by 800, four guilds have a
  // pitch of 200 and stand at y 300, 100, -100 and -300. If they are 200 wide, the right ones are
  // centred at x 400 and their lines begin at 300. The lower bound of 1 keeps an empty column from
  // dividing by zero.
  const Vector2 area = columns->GetObject().GetTransform().Size(),
                size = guildEntryViewPrefab->GetObject().GetTransform().SizeDelta();
  const float side = isLeft ? -1 : 1, pitch = area.y / static_cast<float>(std::max<size_t>(guilds.size(), 1));
  float y = (area.y - pitch) / 2;
  std::vector<Vector2> doors;
  for (const auto& guild : guilds) {
    const auto& entry = entries.emplace_back(AddCopy(guildEntryViewPrefab, &columns->GetObject()));
    entry->GetObject().GetTransform().SetAnchoredPosition({side * (area.x - size.x) / 2, y});
    entry->Initialize(guild, flagDict);
    doors.push_back({side * (area.x / 2 - size.x), y});
    y -= pitch;
  }
  return doors;
}

// All winners' lines grow at the same time, and awaiting them one after another takes only as long
// as the longest. An animated round without a highlighted guild gives false; without animation the
// result is always true.
RoutineOf<bool> VozMyPageTournamentView::ExecuteBranchAnimation(bool isAnim) {
  for (const auto& entry : entries) entry->PlayHightlight(isAnim);
  if (isAnim) {
    SeManager::PlayTournamentSe(LineAppear);
    StartTask(PlaySeLater(LineExtend, 2));
  }
  std::vector<TaskHandle> branches;
  for (size_t i = 0; i < entries.size(); i++) {
    if (!entries[i]->IsHighlight()) continue;
    if (isAnim) {
      branches.push_back(branchView->StartTask(branchView->ExecuteBranchAnimation(i)));
    } else {
      branchView->ShowBranchWithoutAnimation(i);
    }
  }
  for (const auto& branch : branches) co_await branch;
  co_return !isAnim || !branches.empty();
}

// --- The champion

bool VozMyPageTournamentView::HasChampion() const {
  return std::ranges::any_of(entries, [](const auto& entry) { return entry->IsVictory(); });
}

void VozMyPageTournamentView::SetFinishHightlight(bool isAnim) {
  for (const auto& entry : entries) entry->PlayFinishHightlight(isAnim);
}

// The line of a guild that lost to the champion in the last round is already lit; this only tints
// it.
void VozMyPageTournamentView::DimOtherBranches() {
  for (size_t i = 0; i < entries.size(); i++)
    if (entries[i]->IsHighlight() && !entries[i]->IsVictory()) branchView->ShowBranchWithoutAnimation(i, true);
}

// It gets dark around the champion until the crown is lit.
Routine VozMyPageTournamentView::ExecuteBranchFinishAnimation() {
  // The times fit together: the guilds change at 0.3 seconds and the other lines dim at 1.3. Then
  // the final line begins with its burst and grows after the default delay of 1.5, at 2.8, just
  // after the LineExtend sound at 2.75. A change to one wait shifts all that follow.
  constexpr float darkness = 0.5f;
  SeManager::PlayTournamentSe(LineAppear);
  StartTask(PlaySeLater(LineExtend, 2.75));
  blackFadeImage->GetObject().SetActive(true);
  blackFadeImage->SetColor(Color::Clear());
  Tween::Fade(blackFadeImage, darkness, 1).SetUnscaled();
  branchView->SetBaseBranchColor(false);
  co_await UnscaledSeconds(0.3);
  SetFinishHightlight(true);
  co_await UnscaledSeconds(1);
  DimOtherBranches();
  co_await branchView->ExecuteBranchFinalAnimation();
  SeManager::PlayTournamentSe(CrownHighlight);
  co_await UnscaledSeconds(3);
  branchView->SetBaseBranchColor(true);
  // Awaited, so that the image is switched off only when it has faded out completely.
  co_await Tween::Fade(blackFadeImage, 0, 2).SetUnscaled();
  blackFadeImage->GetObject().SetActive(false);
}

// Comes to the same guild and line states without darkening the screen.
Routine VozMyPageTournamentView::ExecuteBranchFinishNoAnimation() {
  SetFinishHightlight(false);
  DimOtherBranches();
  co_await branchView->ShowBranchFinal();
  SeManager::PlayTournamentSe(CrownHighlight);
}

}  // namespace Varek::View::VozTournament
