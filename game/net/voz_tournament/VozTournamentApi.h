#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/voz_tournament/VozTournamentRecords.h"

namespace Varek::Net::Http::VozTournament {

struct VozTournamentApi {
  static constexpr const char* GetTournamentTopTopUrl = "/api/voz_final_tournament_received/get_event_top";
  // When the callback runs, what had been watched of a former championship is forgotten.
  static ApiCall<GetVozTournamentTopRes, GetVozTournamentTopReq> GetTournamentTop(
      const AnswerCallback<GetVozTournamentTopRes>& callback = {}, const ApiErrors& onError = {});
};

}  // namespace Varek::Net::Http::VozTournament

namespace Varek {
using Net::Http::VozTournament::VozTournamentApi;
}  // namespace Varek
