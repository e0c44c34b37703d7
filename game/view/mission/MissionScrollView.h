#pragma once
#include <functional>
#include <map>

#include "engine/ui/control/ListView.h"
#include "game/view/common/popup/AdMovieShowConfirmPopup.h"
#include "game/view/mission/MissionItemHeaderView.h"
#include "game/view/mission/MissionItemView.h"

namespace Varek::View::Mission {

using Model::Mission::GuildMissionMstModel;
using Model::Mission::MissionTitleMstModel;

template <class Master>
struct MissionEntry {
  Master mission;
  MissionProgress progress;
};

// One tab's missions. Rows exist only while they can be seen.
//
//   list->AddMissionItemView({mission, progress});  // as many as there are
//   list->Organize(titles);                         // lays them out
class MissionScrollView : public Component, public IListSource {
 public:
  static constexpr MissionTabType missionTabTypeValue = MissionTabType::MissionMain;
  using Entry = MissionEntry<MissionMstModel>;
  using GuildEntry = MissionEntry<GuildMissionMstModel>;
  using Titles = std::vector<MissionTitleMstModel>;

  // The lists share their rows and headers.
  void SetTemplates(const Ref<MissionItemView>& row, const Ref<MissionItemHeaderView>& header);
  virtual void Init();
  MissionTabType TabType() const { return missionTabType; }

  void AddMissionItemView(Entry entry) { missionItemViewList.push_back(std::move(entry)); }
  void AddGuildMissionItemView(GuildEntry entry) { guildMissionItemViewList.push_back(std::move(entry)); }
  const std::vector<Entry>& MissionItemViewList() const { return missionItemViewList; }  // as they were added
  const std::vector<GuildEntry>& GuildMissionItemViewList() const { return guildMissionItemViewList; }
  void RemoveAllMissionItemView() { missionItemViewList.clear(); }

  bool IsNoMission() const { return missionItemViewList.empty(); }
  bool IsNoGuildMission() const { return guildMissionItemViewList.empty(); }
  bool HasMissionClear() const { return HasCompleted(missionItemViewList); }
  bool HasGuildMissionClear() const { return HasCompleted(guildMissionItemViewList); }

  // False when there is none. What the player sees stays where it is.
  bool Organize(const Titles& titles);
  void Reset() { scrollView->Reload(); }  // back to the top

  int CellCount(ListView&) override { return static_cast<int>(lines.size()); }
  float CellSize(ListView&, int index) override { return lines.at(index).height; }
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 protected:
  // What is complete comes first; then the priority decides, and at last the order in which they were added.
  template <class AnyEntry>
  static std::vector<const AnyEntry*> Sorted(const std::vector<AnyEntry>& entries) {
    std::vector<const AnyEntry*> sorted;
    for (const auto& entry : entries) sorted.push_back(&entry);
    std::ranges::stable_sort(sorted, std::greater(), [](const AnyEntry* entry) {
      return std::pair(entry->progress.IsCompleted(), entry->mission->priority);
    });
    return sorted;
  }
  template <class AnyEntry>
  static bool HasCompleted(const std::vector<AnyEntry>& entries) {
    return std::ranges::any_of(entries, [](const auto& entry) { return entry.progress.IsCompleted(); });
  }

  virtual void LayOut(const Titles& titles);
  void AddRows(const std::vector<const Entry*>& entries);
  template <class Row>
  void AddLine(const Ref<Row>& original, std::function<void(Row&)> fill, float height = 0) {
    SceneObject& object = original->GetObject();
    lines.push_back({&object, height > 0 ? height : object.GetTransform().Size().y,
                     [fill = std::move(fill)](SceneObject& cell) { fill(*cell.GetComponent<Row>()); }});
  }
  void ShowLines() { scrollView->Resize(); }

  WIRED(ListView, scrollView);
  MissionTabType missionTabType{};
  Ref<MissionItemHeaderView> missionItemHeaderView;

 private:
  struct Line {
    Ref<SceneObject> original;
    float height;
    std::function<void(SceneObject&)> fill;
  };

  Ref<MissionItemView> missionItemView;
  std::vector<Entry> missionItemViewList;
  std::vector<GuildEntry> guildMissionItemViewList;

 protected:
  std::vector<Line> lines;
};

// What is offered above the daily missions: a video for a reward, or when there will be another one.
class MissionAdMovieParts : public Component {
 public:
  WIRED(AdMovieShowConfirmButton, adMovieButton);
  WIRED(SceneObject, nextEnableTimeParts);
  WIRED_AS(Text, nextEnableTime, "nextEnableTimeParts");
  WIRED(Text, adCappedText);
};

class DailyMissionScrollView : public MissionScrollView {
 public:
  static constexpr MissionTabType missionTabTypeValue = MissionTabType::MissionDaily;

  void Init() override;
  void SetAdMovieButtonEnabled(bool enabled);
  // Without a limit and a next time, the player has just watched one.
  void UpdateAdBanner(bool isReachedLimit, std::optional<DateTime> nextEnableTime);
  void SetTimeToNextAdMovieViewing(bool isReachedLimit, std::optional<DateTime> nextEnableTime);

 private:
  void LayOut(const Titles& titles) override;

  WIRED(MissionAdMovieParts, adMovieParts);
};

class EventMissionScrollView : public MissionScrollView {
 public:
  static constexpr MissionTabType missionTabTypeValue = MissionTabType::MissionEvent;

  void Init() override;
  // When the missions of a title end for this player. The first one that is told counts, for as long as the list lives.
  void SetEventMissionEndTime(int missionTitleMstId, DateTime endTime) {
    eventMissionEndTimeDic.emplace(missionTitleMstId, endTime);
  }
  const std::map<int, DateTime>& EventMissionEndTimeDic() const { return eventMissionEndTimeDic; }

 private:
  void LayOut(const Titles& titles) override;
  void AddTitleHeader(const MissionTitleMstModel& title);

  std::map<int, DateTime> eventMissionEndTimeDic;
};

}  // namespace Varek::View::Mission

namespace Varek {
using View::Mission::DailyMissionScrollView;
using View::Mission::EventMissionScrollView;
using View::Mission::MissionScrollView;
}  // namespace Varek
