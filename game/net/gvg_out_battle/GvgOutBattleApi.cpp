/*
 * Makes the guild battle calls that need more than a plain post. The schedule's answer goes
 * through a storing call that also notes the time, and the view parameters are kept in a cache
 * shared by all callers. The two favourite calls use one request type and differ in path and
 * label, and KnowsBattleNumbers settles which request form the header's templates send.
 */
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"

#include "engine/core/Log.h"
#include "game/config/LoadedConfig.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/gvg_out_battle/CurrentGvgScheduleModel.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::GvgOutBattle {

using Model::GvgOutBattle::CurrentGvgScheduleModel;
using Model::GvgOutBattle::CurrentGvgScheduleRecord;

ApiCall<GetCurrentGvgScheduleRes> GvgOutBattleApi::GetCurrentGvgSchedule(
    const OnAnswer<GetCurrentGvgScheduleRes>& callback, const ApiErrors& onError) {
  static constexpr StoringCall<GetCurrentGvgScheduleRes> call{GetCurrentGvgScheduleUrl,
                                                              tablesOf<CurrentGvgScheduleRecord>};
  // Holds its own copy of callback, since the answer comes after this function has returned. The
  // time is set first, so the callback already finds it current.
  const auto onStored = [callback](const GetCurrentGvgScheduleRes& answer) {
    CurrentGvgScheduleModel::lastGetTime = ServerTime::Now();
    if (callback) callback(answer);
  };
  return call(onStored, onError);
}

void GvgOutBattleApi::GetGvgViewParams(std::function<void(const GetGvgViewParamsRes*)> callback,
                                       const ApiErrors& onError, std::function<void()> onGivenUp) {
  constexpr double cacheSeconds = 1;
  // Empty until the first answer, and tested before the time, which means nothing until then.
  static auto& gvgViewParamsResCache = *new std::optional<GetGvgViewParamsRes>;
  static DateTime gvgViewParamsResCacheTime;

  // Comes before the cache, so a kept answer is not handed out in this mode. The callback must
  // accept null.
  if (LoadedConfig::Get<Data::Gvg::GvgConfigValue>().useCurrentSchedule) return callback(nullptr);
  // With an answer from 10:00:00.0, a call at 10:00:00.9 gets the cached one, and a call at
  // 10:00:01.0 posts again, since 1.0 is not below 1. Calls made before the first answer arrives
  // each post their own.
  if (gvgViewParamsResCache && (ServerTime::JstNow() - gvgViewParamsResCacheTime).TotalSeconds() < cacheSeconds) {
    Log::Debug("call GetGvgViewParams. return cache data.");
    // Points into the cache, which the next answer overwrites: copy what has to be kept.
    return callback(&*gvgViewParamsResCache);
  }
  const auto onAnswer = [callback = std::move(callback)](const GetGvgViewParamsRes& answer) {
    // Cached before the callback runs, so a callback that asks again is served from here.
    gvgViewParamsResCache = answer;
    gvgViewParamsResCacheTime = ServerTime::JstNow();
    callback(&answer);
  };
  AppMsgPackDataApi::Post<GetGvgViewParamsRes>(GetGvgViewParamsUrl, std::nullopt, onAnswer, onError,
                                               {.isBackgroundConnection = true, .onCancel = std::move(onGivenUp)});
}

void GvgOutBattleApi::SetGvgRecodingFavoriteData(int battleNum, int gvgDataId, const std::string& labelStr,
                                                 const OnAnswer<SetUserFavoriteDataRes>& callback,
                                                 const ApiErrors& onError) {
  AppMsgPackDataApi::Post<SetUserFavoriteDataRes>(
      SetFavoriteUrl, SetUserFavoriteLabelReq{battleNum, gvgDataId, labelStr}, callback, onError);
}

void GvgOutBattleApi::UnSetGvgRecodingFavoriteData(int battleNum, int gvgDataId,
                                                   const OnAnswer<SetUserFavoriteDataRes>& callback,
                                                   const ApiErrors& onError) {
  // The label is left out and stays nullopt, which differs from setting an empty label.
  AppMsgPackDataApi::Post<SetUserFavoriteDataRes>(UnSetFavoriteUrl, SetUserFavoriteLabelReq{battleNum, gvgDataId},
                                                  callback, onError);
}

// Asked anew at each call, so the request form follows the blocker's present state.
bool GvgOutBattleApi::KnowsBattleNumbers() { return ContentsBlocker::Instance().IsContentAvailable("GvgResultRepair"); }

}  // namespace Varek::Net::Http::GvgOutBattle
