/*
 * Turns a tab's missions into a scrolling list of rows and headers. Entries are collected first;
 * Organize then lets the virtual LayOut turn them into lines, each with a template, a height and a
 * function that fills a cell, and has the list view resize. The list view asks back through CellAt
 * for the cells it needs. The plain list has rows alone, the daily one puts a header on top, and
 * the event one groups its rows by title. Entries added or removed show after the next Organize.
 */
#include "game/view/mission/MissionScrollView.h"

#include <algorithm>

#include "framework/http/util/ServerTime.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Mission {

static constexpr float rowSpacing = 6;
static constexpr TextKey watchedText{51660}, nextVideoText{51468};

// --- All lists

void MissionScrollView::SetTemplates(const Ref<MissionItemView>& row, const Ref<MissionItemHeaderView>& header) {
  missionItemView = row;
  missionItemHeaderView = header;
}

void MissionScrollView::Init() {
  // This names the base's constant even when an heir calls it, which is why the heirs set the
  // field again afterwards.
  missionTabType = missionTabTypeValue;
  missionItemViewList.clear();
  guildMissionItemViewList.clear();
  lines.clear();
  scrollView->SetSpacing(rowSpacing, 0, rowSpacing);
  scrollView->SetSource(this);
}

bool MissionScrollView::Organize(const Titles& titles) {
  lines.clear();
  // Without missions no line is made, so the daily header is missing too. ShowLines still has to
  // run, to take the old lines off the screen.
  if (!IsNoMission()) LayOut(titles);
  ShowLines();
  return !IsNoMission();
}

void MissionScrollView::LayOut(const Titles&) { AddRows(Sorted(missionItemViewList)); }

void MissionScrollView::AddRows(const std::vector<const Entry*>& entries) {
  // The entry is copied into the function. A pointer would dangle once the list of entries grows
  // or is cleared, while the lines live on until the next Organize.
  for (const auto* entry : entries)
    AddLine<MissionItemView>(missionItemView,
                             [entry = *entry](auto& row) { row.SetUI(entry.mission, entry.progress); });
}

Ref<SceneObject> MissionScrollView::CellAt(ListView& list, int index) {
  // Throws on an index beyond the lines. The list view has to be told of a changed number of lines
  // through ShowLines.
  const Line& line = lines.at(index);
  const auto cell = list.TakeCell(line.original);
  line.fill(*cell);
  return cell;
}

// --- Daily

void DailyMissionScrollView::Init() {
  // The base comes first, as it writes its own tab type into the field set below.
  MissionScrollView::Init();
  missionTabType = missionTabTypeValue;
}

void DailyMissionScrollView::LayOut(const Titles& titles) {
  // Title and end time stay empty, because the header makes up its own texts for the daily tab.
  AddLine<MissionItemHeaderView>(missionItemHeaderView,
                                 [](auto& header) { header.SetUI(missionTabTypeValue, {}, {}); });
  MissionScrollView::LayOut(titles);
}

// Without it the missions have its room.
void DailyMissionScrollView::SetAdMovieButtonEnabled(bool enabled) {
  SceneObject& offer = adMovieParts->GetObject();
  offer.SetActive(enabled);
  // The room kept free is the offer's height and one gap: an offer 100 high takes 106. Switched
  // off, it takes 0.
  scrollView->GetObject().GetTransform().Stretch(0, 0, enabled ? offer.GetTransform().Size().y + rowSpacing : 0, 0);
}

void DailyMissionScrollView::UpdateAdBanner(bool isReachedLimit, std::optional<DateTime> nextEnableTime) {
  adMovieParts->adCappedText->GetObject().SetActive(isReachedLimit);
  adMovieParts->nextEnableTimeParts->SetActive(true);
  // The state just after a video: button off, time shown. It stands only if there is neither a
  // limit nor a next time; otherwise the call below sets both anew.
  adMovieParts->adMovieButton->SetInteractable(false);
  if (isReachedLimit || nextEnableTime) return SetTimeToNextAdMovieViewing(isReachedLimit, nextEnableTime);
  adMovieParts->nextEnableTime->SetText(watchedText());
}

void DailyMissionScrollView::SetTimeToNextAdMovieViewing(bool isReachedLimit, std::optional<DateTime> nextEnableTime) {
  const DateTime now = ServerTime::Now();
  // A missing next time counts as now, and one already past is raised to zero, so the time left is
  // never negative.
  const TimeSpan left = std::max(nextEnableTime.value_or(now) - now, TimeSpan());
  // A reached limit keeps the button off even when no time is left, and the text then reads 00:00.
  const bool isWaiting = isReachedLimit || left > TimeSpan();
  adMovieParts->nextEnableTimeParts->SetActive(isWaiting);
  adMovieParts->adMovieButton->SetInteractable(!isWaiting);
  adMovieParts->nextEnableTime->SetText(
      isWaiting ? nextVideoText(fmt::format("{:02}:{:02}", left.Hours(), left.Minutes())) : "");
}

// --- Events

void EventMissionScrollView::Init() {
  MissionScrollView::Init();
  missionTabType = missionTabTypeValue;
}

// The event that lasts longest comes first. Missions without one come last, and have no header.
void EventMissionScrollView::LayOut(const Titles& titles) {
  struct Group {
    MissionTitleMstModel title;
    std::vector<const Entry*> entries;
  };
  std::vector<Group> groups;
  // From a title's id to its index in groups. The indices hold only until groups is sorted, so the
  // rows have to be handed out before that.
  std::map<int, size_t> places;
  for (const auto& entry : MissionItemViewList()) {  // unsorted: what is completed moves only within its group
    const int id = entry.mission->missionTitleMstId;
    // An id already met keeps its group. Missions of the titles 7, 3 and 7 make two groups, 7 at
    // index 0 and 3 at index 1.
    if (!places.emplace(id, groups.size()).second) continue;
    const auto title = std::ranges::find(titles, id, [](const auto& each) { return each->missionTitleMstId; });
    groups.push_back({title != titles.end() ? *title : MissionTitleMstModel(), {}});
  }
  for (const auto* entry : Sorted(MissionItemViewList()))
    groups[places.at(entry->mission->missionTitleMstId)].entries.push_back(entry);
  // Pairs compare the flag first, so groups with a title stand before those without. Equal end
  // times keep the order in which their missions were added.
  std::ranges::stable_sort(groups, std::greater(), [](const Group& group) {
    return std::pair(static_cast<bool>(group.title), group.title.OrBlank().endTime);
  });
  for (const auto& [title, entries] : groups) {
    AddTitleHeader(title);
    AddRows(entries);
  }
}

void EventMissionScrollView::AddTitleHeader(const MissionTitleMstModel& title) {
  if (!title) return;
  // An end time told for this player goes before the title's own.
  const auto own = eventMissionEndTimeDic.find(title->missionTitleMstId);
  const DateTime end = own != eventMissionEndTimeDic.end() ? own->second : title.GetEndTime();
  // Title and end are copied, because the function runs when the header comes into view, long
  // after the groups of LayOut are gone.
  AddLine<MissionItemHeaderView>(missionItemHeaderView,
                                 [=](auto& header) { header.SetUI(missionTabTypeValue, title->title, end); });
}

}  // namespace Varek::View::Mission
