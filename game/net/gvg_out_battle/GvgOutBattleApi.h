/*
 * Gathers the requests for guild battles outside the running one: lobby, results, logs, schedule
 * and favourites. Most calls are templates over the answer type, which lets this header get by
 * with declarations of the answers and lets a caller read the same path into another type. Calls
 * that name a battle by number go through PostEither, which picks the newer or the older request
 * at run time. The rest post directly or are defined in the source file.
 */
#pragma once
#include "game/data/gvg_out_battle/CurrentGvgScheduleRecord.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/gvg_out_battle/GetGvgViewParamsRes.h"

namespace Varek::Net::Http::GvgOutBattle {

// Whoever makes one of the calls with these answers includes its header; the first two are in GetTopRes.h.
struct GetTopRes;
struct GetGvgLoginBonusDataRes;
struct GetResultRes;
struct GetResultVarekRes;
struct GetResultListRes;
struct GetBattleHistoryRes;
struct GetUserResultInfoRes;

// Filled by position, and the first two are both int: swapping them compiles and asks for another
// battle.
struct GetResultReq {
  int gvgDataId{}, battleNum{};
  bool fromGvg{};
  RECORD(GetResultReq, gvgDataId, battleNum, fromGvg)
};
// GetResultReq without battleNum and fromGvg, for when KnowsBattleNumbers is false.
struct GetResultReq_Old {
  int gvgDataId{};
  RECORD(GetResultReq_Old, gvgDataId)
};
// pageNo comes first here but third in GetBattleHistory, which puts the values in order.
struct GetBattleHistoryReq {
  int pageNo{}, type{}, gvgDataId{}, battleNum{};
  RECORD(GetBattleHistoryReq, pageNo, type, gvgDataId, battleNum)
};
struct GetBattleHistoryReq_Old {
  int pageNo{}, type{}, gvgDataId{};
  RECORD(GetBattleHistoryReq_Old, pageNo, type, gvgDataId)
};
// battleNum comes first here, the other way round from GetResultReq.
struct GetUserResultInfoReq {
  int battleNum{}, gvgDataId{};
  RECORD(GetUserResultInfoReq, battleNum, gvgDataId)
};
struct SetUserFavoriteLabelReq {
  int battleNum{}, gvgDataId{};
  // Filled when a favourite is set, nullopt when it is unset.
  std::optional<std::string> labelStr;
  RECORD(SetUserFavoriteLabelReq, battleNum, gvgDataId, labelStr)
};
struct SetUserFavoriteDataRes {
  bool isSuccess{};
  RECORD(SetUserFavoriteDataRes, isSuccess)
};
struct GetCurrentGvgScheduleRes {
  Data::GvgOutBattle::CurrentGvgScheduleRecord currentGvgSchedule;
  RECORD(GetCurrentGvgScheduleRes, currentGvgSchedule)
};

// All about guild battles but the running battle itself.
class GvgOutBattleApi {
 public:
  // type_identity_t keeps Res from being deduced from the callback. Res then comes from the
  // default or from the caller, and a plain lambda can be passed, which would otherwise fail to
  // match.
  template <class Res>
  using OnAnswer = std::type_identity_t<AnswerCallback<Res>>;

  static constexpr const char* GetTopUrl = "/api/gvg_out_battle/get_top";
  static constexpr const char* GetResultUrl = "/api/gvg_out_battle/get_result";
  static constexpr const char* GetBattleHistoryUrl = "/api/gvg_out_battle/get_battle_history";
  static constexpr const char* GetCurrentGvgScheduleUrl = "/api/gvg_out_battle/get_current_gvg_schedule";
  static constexpr const char* GetGvgViewParamsUrl = "/api/gvg_out_battle/get_gvg_view_params";
  static constexpr const char* GetGvgLoginBonusDataUrl = "/api/gvg_out_battle/get_gvg_login_bonus_data";
  static constexpr const char* GetPastResultListUrl = "/api/gvg_out_battle/get_past_result_list";
  static constexpr const char* GetUserResultInfoUrl = "/api/gvg_out_battle/get_user_result_info";
  // The two favourite paths lie under gvg_replay, unlike the others.
  static constexpr const char* SetFavoriteUrl = "/api/gvg_replay/set_gvg_recording_favorite_data";
  static constexpr const char* UnSetFavoriteUrl = "/api/gvg_replay/unset_gvg_recording_favorite_data";

  // Stored before the callback: GvgOutBattleTopModelRepository::GetCurrentGvgSchedule then has it.
  static ApiCall<GetCurrentGvgScheduleRes> GetCurrentGvgSchedule(const OnAnswer<GetCurrentGvgScheduleRes>& callback,
                                                                 const ApiErrors& onError = {});
  // In the background, and at once with an answer that is less than a second old. Where the configuration says to go by
  // the schedule, the callback gets none. onGivenUp: the call has ended in neither of the two others.
  static void GetGvgViewParams(std::function<void(const GetGvgViewParamsRes*)> callback, const ApiErrors& onError = {},
                               std::function<void()> onGivenUp = {});

  // The default answer is only declared here. That is enough until the template is instantiated,
  // so only callers need its full type. Returns what Post returns, unlike the calls that go
  // through PostEither.
  template <class Res = GetTopRes>
  static auto GetTop(const OnAnswer<Res>& callback, const ApiErrors& onError = {}) {
    return AppMsgPackDataApi::Post<Res>(GetTopUrl, std::nullopt, callback, onError);
  }
  template <class Res = GetGvgLoginBonusDataRes>
  static auto GetGvgLoginBonusData(const OnAnswer<Res>& callback, const ApiErrors& onError = {}) {
    return AppMsgPackDataApi::Post<Res>(GetGvgLoginBonusDataUrl, std::nullopt, callback, onError);
  }

  // GetVarekResult with fromGvg false and the older answer as default. Res is passed on
  // explicitly, or the default of GetVarekResult would take its place.
  template <class Res = GetResultRes>
  static void GetResult(int gvgDataId, int battleNum, const OnAnswer<Res>& callback, const ApiErrors& onError = {}) {
    GetVarekResult<Res>(gvgDataId, battleNum, false, callback, onError);
  }
  // GetVarekResult(40, 3, true, ...) sends gvgDataId 40, battleNum 3 and fromGvg true, or
  // gvgDataId 40 alone in the older form.
  template <class Res = GetResultVarekRes>
  static void GetVarekResult(int gvgDataId, int battleNum, bool fromGvg, const OnAnswer<Res>& callback,
                             const ApiErrors& onError = {}) {
    PostEither<Res>(GetResultUrl, GetResultReq{gvgDataId, battleNum, fromGvg}, GetResultReq_Old{gvgDataId}, callback,
                    onError);
  }
  // The arguments are in another order than the request's fields: GetBattleHistory(40, 1, 2, 3,
  // ...) sends pageNo 2, type 1, gvgDataId 40 and battleNum 3. The older form drops the 3.
  template <class Res = GetBattleHistoryRes>
  static void GetBattleHistory(int gvgDataId, int type, int pageNo, int battleNum, const OnAnswer<Res>& callback,
                               const ApiErrors& onError = {}) {
    PostEither<Res>(GetBattleHistoryUrl, GetBattleHistoryReq{pageNo, type, gvgDataId, battleNum},
                    GetBattleHistoryReq_Old{pageNo, type, gvgDataId}, callback, onError);
  }
  template <class Res = GetResultListRes>
  static auto GetVarekResultList(const OnAnswer<Res>& callback, const ApiErrors& onError = {}) {
    return AppMsgPackDataApi::Post<Res>(GetPastResultListUrl, std::nullopt, callback, onError);
  }
  // Takes battleNum before gvgDataId, the reverse of GetResult; both are int, so the compiler
  // doesn't notice a swap. It has no older form and sends the number in any case.
  template <class Res = GetUserResultInfoRes>
  static auto GetUserResultInfo(int battleNum, int gvgDataId, const OnAnswer<Res>& callback,
                                const ApiErrors& onError = {}) {
    return AppMsgPackDataApi::Post<Res>(GetUserResultInfoUrl, GetUserResultInfoReq{battleNum, gvgDataId}, callback,
                                        onError);
  }

  static void SetGvgRecodingFavoriteData(int battleNum, int gvgDataId, const std::string& labelStr,
                                         const OnAnswer<SetUserFavoriteDataRes>& callback,
                                         const ApiErrors& onError = {});
  static void UnSetGvgRecodingFavoriteData(int battleNum, int gvgDataId,
                                           const OnAnswer<SetUserFavoriteDataRes>& callback,
                                           const ApiErrors& onError = {});

 private:
  static bool KnowsBattleNumbers();  // the server does

  // Each request has its own template type, as the two structs are unrelated. Res can't be deduced
  // and has to be named in the call.
  template <class Res>
  static void PostEither(const char* url, const auto& request, const auto& oldRequest, const OnAnswer<Res>& callback,
                         const ApiErrors& onError) {
    // The choice is made at run time, so both branches are compiled for each caller. Both read the
    // answer as Res, and the callback isn't told which request was sent.
    if (KnowsBattleNumbers()) {
      AppMsgPackDataApi::Post<Res>(url, request, callback, onError);
    } else {
      AppMsgPackDataApi::Post<Res>(url, oldRequest, callback, onError);
    }
  }
};

}  // namespace Varek::Net::Http::GvgOutBattle

namespace Varek {
using Net::Http::GvgOutBattle::GvgOutBattleApi;
}
