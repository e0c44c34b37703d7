/*
 * Fills the two kinds of bracket, the last rounds and a single group, and decides whether their
 * lines grow or appear whole. Both keep the guilds by place in guildDataList, where a place is the
 * index of the button and of the branch. Once the layer is set, the next update draws the lines, a
 * single time until Reset. They grow only if the newest decided round has not been seen yet, and
 * that round is then remembered.
 */
#include "game/view/gvg_tournament/GvgTournamentTableParts.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/ui/Canvas.h"
#include "game/data/gvg_tournament/GvgTournamentCurrentClassValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgTournament {

// For guilds that are out; those still in the running get 1.
static constexpr float brightnessOfLosers = 0.65f;

// --- Both brackets

void GvgTournamentTableParts::SetLayer(const std::string& layerName) {
  // The true also reaches canvases that are inactive now and shown later.
  if (const auto layer = LayerNamed(layerName))
    for (const auto& canvas : GetObject().GetComponentsInChildren<Canvas>(true)) canvas->SetLayer(*layer);
  isSetLayerDone = true;
}

void GvgTournamentTableParts::StopGrowing() {
  // The outer routine stops first, so it can't start further ways. Those already started run as
  // tasks of their branches and have to be stopped one by one.
  growing.Stop();
  for (auto& way : std::exchange(growingWays, {})) way.Stop();
}

void GvgTournamentTableParts::Reset() {
  // Growth has to end before the lines are cleared, or a running way would light them again.
  StopGrowing();
  isShowBranchDone = false;
  for (size_t i = 0; i < BranchCount(); i++) BranchAt(i)->ResetBranch();
}

SpritePtr GvgTournamentTableParts::GetFlag(int countryCode) const {
  const auto flag = guildFlagDict.find(countryCode);
  if (flag != guildFlagDict.end()) return flag->second;
  Log::Error("国旗がありません {}", countryCode);
  return nullptr;
}

void GvgTournamentTableParts::ShowGuild(GuildNameButton& button, const GuildData& guild) {
  button.SetData(guild.guildDataId);
  button.SetGuildName(WithoutEffect(guild.guildName));
  button.SetGuildFlag(GetFlag(guild.guildCountryCode));
}

void GvgTournamentTableParts::OnUpdate() {
  // The order matters: while the layer is missing, the exchange isn't reached and the drawing
  // stays due.
  if (!isSetLayerDone || std::exchange(isShowBranchDone, true)) return;
  ShowBranch();
}

// Lines that were growing when the player turned to another bracket are found whole on the way back.
void GvgTournamentTableParts::OnEnable() {
  if (isShowBranchDone) ShowBranchWithoutAnimation();
}

void GvgTournamentTableParts::ShowBranch() {
  if (guildDataList.empty()) return;
  const int decided = tournamentDataRes.currentMaxClassNo;
  const int key = GvgTournamentCurrentClassValue::GenerateKey(tournamentDataRes.eventId, gvgTournamentTableType);
  // A round outside this bracket's range or one already seen gives whole lines. With 2 seen and 3
  // decided they grow; at the next look both are 3 and they don't.
  if (decided < FirstRound() || decided > LastRound() || SeenRound(key) == decided) return ShowBranchWithoutAnimation();
  growing = StartTask(ExecuteBranchAnimation());
  // Remembered at the start and not at the end, so an animation broken off counts as seen.
  RememberRound(key, decided);
}

void GvgTournamentTableParts::ShowBranchWithoutAnimation() {
  for (const auto& [place, guild] : guildDataList) {
    BranchAt(place)->SetBranchAlpha(IsInTheRunning(guild) ? 1 : brightnessOfLosers);
    BranchAt(place)->ShowBranchWithoutAnimation(guild.currentClassNo);
  }
}

// All ways grow side by side. The player can't leave meanwhile.
Routine GvgTournamentTableParts::ExecuteBranchAnimation() {
  constexpr float delay = 0.5f;
  co_await Seconds(delay);
  // Taken after the delay and held until the routine ends, so input is masked only while lines
  // grow.
  const EventMaskCanvasScope mask(MaskType::Popup, true);
  growingWays.clear();
  for (const auto& [place, guild] : guildDataList) {
    const auto branch = BranchAt(place);
    branch->SetBranchAlpha(IsInTheRunning(guild) ? 1 : brightnessOfLosers);
    growingWays.push_back(branch->StartTask(branch->ExecuteBranchAnimation(guild.currentClassNo)));
  }
  // All ways are running already, so waiting for them in turn ends with the slowest. The loop goes
  // over a copy because StopGrowing empties the member while this routine may be suspended.
  for (const auto& way : std::vector(growingWays)) co_await way;
}

// --- The last rounds

void GvgTournamentMainTableParts::SetData(const TournamentDataRes& data, GvgTournamentTableType type) {
  tournamentDataRes = data;
  gvgTournamentTableType = type;
}

void GvgTournamentMainTableParts::SetUi() {
  guildDataList.clear();
  for (size_t i = 0; i < groupButtonList.size(); i++) {
    const int groupId = static_cast<int>(i) + 1;
    groupButtonList[i]->SetGroupId(groupId);
    groupButtonList[i]->SetGroupName(GvgTournamentDefine::GroupName(groupId));
    // A group's winner is its guild that has reached lastGroupRound. A group without one gets no
    // entry, so places can have gaps, and its branch is left alone when lines are drawn.
    const auto winner = std::ranges::find_if(tournamentDataRes.guildDataList, [&](const GuildData& guild) {
      return guild.groupId == groupId && guild.currentClassNo >= GvgTournamentDefine::lastGroupRound;
    });
    const bool hasWinner = winner != tournamentDataRes.guildDataList.end();
    // The test for a winner comes first because without one the iterator must not be read.
    groupButtonList[i]->SetButtonFrameActive(hasWinner && IsInTheRunning(*winner));
    guildButtonList[i]->SetInteractable(hasWinner);
    guildButtonList[i]->SetGuildNameObjActive(hasWinner);
    if (!hasWinner) {
      ShowWaiting(*guildButtonList[i]);
      continue;
    }
    guildDataList[i] = *winner;
    ShowGuild(*guildButtonList[i], *winner);
  }
}

void GvgTournamentMainTableParts::ShowWaiting(GuildNameButton& button) {
  constexpr TextKey guildsAreSelected{52113};
  button.SetGuildWaitText(guildsAreSelected());
  button.SetGuildFlag(nullptr);
}

int GvgTournamentMainTableParts::SeenRound(int key) const {
  return GvgTournamentCurrentClassValue::GetCurrentClassNo(key);
}

void GvgTournamentMainTableParts::RememberRound(int key, int classNo) const {
  GvgTournamentCurrentClassValue::SetCurrentClassNo(key, classNo);
}

// --- A group

void GvgTournamentSubTableParts::SetData(int group, const TournamentDataRes& data, GvgTournamentTableType type) {
  groupId = group;
  tournamentDataRes = data;
  gvgTournamentTableType = type;
  auto guilds = data.guildDataList;
  std::erase_if(guilds, [=](const GuildData& guild) { return guild.groupId != group; });
  // Places follow the order of the nodes, not their numbers: nodes 9, 2 and 5 become the places 2,
  // 0 and 1. Guilds beyond the number of buttons are dropped.
  std::ranges::stable_sort(guilds, {}, &GuildData::entryNodeNo);
  guildDataList.clear();
  for (size_t i = 0; i < std::min(guilds.size(), guildButtonList.size()); i++) guildDataList[i] = guilds[i];
  Reset();
}

void GvgTournamentSubTableParts::SetUi() {
  // With eight buttons, say, four guilds need only the first half of the lines, and a fifth brings
  // in the second.
  secondHalfOfLines->SetActive(guildDataList.size() > guildButtonList.size() / 2);
  for (size_t i = 0; i < guildButtonList.size(); i++) {
    const auto guild = guildDataList.find(i);
    guildButtonList[i]->GetObject().SetActive(guild != guildDataList.end());
    if (guild == guildDataList.end()) continue;
    ShowGuild(*guildButtonList[i], guild->second);
    guildButtonList[i]->SetGuildNameObjActive(true);
    // Before any round is decided no guild has a frame, since all are still in.
    guildButtonList[i]->SetButtonFrameActive(tournamentDataRes.currentMaxClassNo != 0 && IsInTheRunning(guild->second));
  }
}

int GvgTournamentSubTableParts::SeenRound(int key) const {
  // Seen rounds are kept for each group, so a look at one leaves the animation of the others due.
  return GvgTournamentCurrentClassValue::GetTargetGroupCurrentClassNo(key, groupId);
}

// A look into one group is one at the whole bracket, too.
void GvgTournamentSubTableParts::RememberRound(int key, int classNo) const {
  GvgTournamentCurrentClassValue::SetTargetGroupClassNo(key, groupId, classNo);
  // The top view's bell reads this value under the same kind of key, so a group of the player's
  // own bracket can clear it.
  GvgTournamentCurrentClassValue::SetCurrentClassNo(key, classNo);
}

}  // namespace Varek::View::GvgTournament
