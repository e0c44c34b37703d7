/*
 * Offers the calls that fetch the schedule, the watching info and the best player's battle. The
 * schedule and the MVP info are plain constants. The watching info goes through a function, since
 * the scene mask must be shown before its request leaves.
 */
#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/voz_tournament_schedule/VozMainScheduleRecords.h"

namespace Varek::Net::Http::VozTournamentSchedule {

class VozMainScheduleApi {
  // A template, so that one handler fits answers of different types; the answer itself isn't read.
  template <class Res>
  static void HideSceneMask(const Res& answer);

 public:
  // Takes away the mask of the screen that loads.
  static constexpr PlainCall<GetVozTournamentScheduleInfoRes> GetVozTournamentScheduleInfoApi{
      "/api/voz_final_tournament_watching/get_schedule_info", HideSceneMask};
  // Keeps that mask up until the answer is there.
  static constexpr const char* GetVozMainWatchingInfo = "/api/voz_final_tournament_watching/get_watching_info";
  // Both callback and onError are handed on to the call unchanged, and both may be left out.
  static ApiCall<GetVozTournamentWatchingInfoRes, GetVozTournamentWatchingInfoReq> GetVozTournamentWatchingInfoApi(
      const GetVozTournamentWatchingInfoReq& request,
      const AnswerCallback<GetVozTournamentWatchingInfoRes>& callback = {}, const ApiErrors& onError = {});
  static constexpr PlainCall<GetVozTournamentMvpInfoRes, GetVozTournamentMvpInfoReq> GetVozTournamentMvpInfoApi{
      "/api/voz_final_tournament_watching/get_mvp_info"};
};

}  // namespace Varek::Net::Http::VozTournamentSchedule

namespace Varek {
using Net::Http::VozTournamentSchedule::VozMainScheduleApi;
}  // namespace Varek
