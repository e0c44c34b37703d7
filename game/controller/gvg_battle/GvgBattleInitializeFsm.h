#pragma once
#include <queue>

#include "engine/core/Log.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"

namespace Varek::Data::GvgReplay {
struct GvgReplayBattleContext;
}

namespace Varek::Controller::GvgBattle {

// The first state: reads the battle, loads stage and display, joins the relay's room or opens what has been recorded,
// and chooses where the battle goes on. What comes from the relay or a recording passes through it for as long as the
// battle lasts.
class GvgBattleInitializeFsm : public GvgBattleFsmBase {
 public:
  StateLink onFinishToEveStart, onFinishToField, onFinishToSiege, onFinishToRecovery;

  static constexpr const char* BattlePlayScene = "GvgBattlePlayVer2";
  std::string BattleUiScene() const;

  // The battle's music, or the one that every device has when this one lacks a part of it.
  static Model::GvgBattle::GvgBgmModel getGvgBgmModel(int uniqueId);

  // A document that comes late takes its place, unless that has been played already.
  template <class Entry>
  static void InsertInOrder(std::vector<Entry>& list, const char* name, const Entry& entry, DateTime entryTime,
                            DateTime played);

 private:
  using Errors = std::function<void(const std::vector<BriscResError>&)>;

  void OnStateBegin() override;

  // --- Who takes part

  Routine WaitLoadSceneAndAwake();
  Routine InitSocket(Callback<> callback);

  // --- Who watches (GvgBattleWatchedStart.cpp)

  Routine WaitLoadSceneAndAwakeForReplay();
  void GetReplayBattleContext(Callback<> onFinish);
  void SetReplayBattleData(const Data::GvgReplay::GvgReplayBattleContext& gvgReplayBattleContext);
  void SetUserDataForReplay();
  Routine GetReplayPlayingData();
  void GetRealTimePlayingData();
  void GetDelayPlayingData();
  Routine InjectToSocket();
  void ShowSituationBefore(DateTime time);

  // --- Both

  void HearSocket();
  Routine AddScenes();
  Routine InitStage();
  Routine TransitionNext();
  Errors ReturnToTitle();

  // Of who watches live: handed on one by one.
  std::queue<GvgBattleUserActRes> gvgBattleUserActResForRealTimeList;
  std::queue<GvgBattleSystemScheduleInfoRes> situationForRealTimeList;
};

template <class Entry>
void GvgBattleInitializeFsm::InsertInOrder(std::vector<Entry>& list, const char* name, const Entry& entry,
                                           DateTime entryTime, DateTime played) {
  auto place = list.end();
  if (!list.empty() && list.back().gvgHistoryId >= entry.gvgHistoryId) {
    const bool isEarlyEnough = entryTime > played;
    Log::Debug("Data not sequential{} {}: id {} count {}", isEarlyEnough ? " but early enough" : "", name,
               entry.gvgHistoryId, list.size());
    if (isEarlyEnough)
      place = std::ranges::find_if(list, [&](const auto& each) { return each.gvgHistoryId >= entry.gvgHistoryId; });
  }
  list.insert(place, entry);
}

}  // namespace Varek::Controller::GvgBattle
