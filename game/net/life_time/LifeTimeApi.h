#pragma once
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Net::Http::LifeTime {

struct GetLifeTimRes {
  std::string lifeTime;  // decimal digits

  RECORD(GetLifeTimRes, lifeTime)
};

// The number that the title shows once a day.
struct LifeTimeApi {
  static constexpr const char* GetLifeTimeUrl = "/api/life_time/get_life_time";

  static auto GetLifeTime(const AnswerCallback<GetLifeTimRes>& callback, const ApiErrors& onError = {}) {
    return AppMsgPackDataApi::Post<GetLifeTimRes>(GetLifeTimeUrl, std::nullopt, callback, onError);
  }
};

}  // namespace Varek::Net::Http::LifeTime
