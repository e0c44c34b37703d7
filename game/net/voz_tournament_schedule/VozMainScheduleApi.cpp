/*
 * Handles the scene mask around the schedule calls: the watching call shows it and then sends the
 * request, and the answer's handler hides it again.
 */
#include "game/net/voz_tournament_schedule/VozMainScheduleApi.h"

#include "game/event_handler/common/IEventMask.h"

namespace Varek::Net::Http::VozTournamentSchedule {

template <class Res>
void VozMainScheduleApi::HideSceneMask(const Res&) {
  IEventMask::Instance()->Hide(MaskType::Scene);
}
// The constant in the header uses this specialization, but the template's body stands only here;
// without this line the link would fail.
template void VozMainScheduleApi::HideSceneMask(const GetVozTournamentScheduleInfoRes&);

ApiCall<GetVozTournamentWatchingInfoRes, GetVozTournamentWatchingInfoReq>
VozMainScheduleApi::GetVozTournamentWatchingInfoApi(const GetVozTournamentWatchingInfoReq& request,
                                                    const AnswerCallback<GetVozTournamentWatchingInfoRes>& callback,
                                                    const ApiErrors& onError) {
  static constexpr PlainCall<GetVozTournamentWatchingInfoRes, GetVozTournamentWatchingInfoReq> call{
      GetVozMainWatchingInfo, HideSceneMask};
  // Comes before the call, so that no answer can hide the mask before it is up.
  IEventMask::Instance()->Show(MaskType::Scene);
  return call(request, callback, onError);
}

}  // namespace Varek::Net::Http::VozTournamentSchedule
