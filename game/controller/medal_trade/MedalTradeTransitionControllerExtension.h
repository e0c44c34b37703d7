#pragma once
#include "game/event_handler/medal_trade/MedalTradeMainInitialData.h"

namespace Varek::ControllerExtension::MedalTrade {

// The way from the current screen to the exchange of one medal. It is a task of that screen:
//
//   StartTask(MedalTradeTransitionControllerExtension::OnTransitionToMedalTradeMain(itemMstId));
//
// When the medal's time is over, or something can't be loaded, the player is told and stays.
struct MedalTradeTransitionControllerExtension {
  using InitialData = MedalTradeMainInitialData;
  // What the caller has loaded already.
  struct Known {
    std::vector<MedalTradeDataModel> medalTradeDataModelList;
    std::optional<CardModels> cardModelList, storageCardModelList;
  };

  static Routine OnTransitionToMedalTradeMain(int itemMstId);
  // From the list of medals: the data has all masters, what the player holds, and the chosen series.
  static Routine OnTransitionToMedalTradeMain(InitialData initialData);

  // All that the player holds; none when a load has failed. The first error is told, to the player unless the caller
  // has something else to do.
  static RoutineOf<std::optional<InitialData>> GetMedalTradeAssociatedData(Known known = {}, ApiErrors onError = {});
  // The same with what a series offers him now.
  static RoutineOf<std::optional<InitialData>> LoadExchange(MedalTradeSeriesMstModel series, ApiErrors onError = {});
  // The first that is valid, or none.
  static MedalTradePickupMstModel GetAvailablePickupModelIfAny(const std::vector<MedalTradePickupMstModel>& pickups);
  // Tells the player when it isn't.
  static bool CheckIsMedalPeriodIsValid(const MedalTradeSeriesMstModel& series);
};

}  // namespace Varek::ControllerExtension::MedalTrade

namespace Varek {
using ControllerExtension::MedalTrade::MedalTradeTransitionControllerExtension;
}  // namespace Varek
