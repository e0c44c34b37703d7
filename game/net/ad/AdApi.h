#pragma once
#include "game/data/ad/AdTypes.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Net::Http::Ad {

struct GetAchievementReq {
  int adType{};
  RECORD(GetAchievementReq, adType)
};

struct AdApi {
  // Claims the reward for a film that the player has seen.
  static auto GetAchievement(Model::Ad::AdTypes adType, std::function<void(const CommonRes&)> callback = {},
                             ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<CommonRes>("/api/ad/get_achievement", GetAchievementReq{static_cast<int>(adType)},
                                              std::move(callback), std::move(onError));
  }
};

}  // namespace Varek::Net::Http::Ad
