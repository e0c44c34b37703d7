#pragma once
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::VozOneTimeToken {

struct VozOneTimeTokenApi {
  struct GetCertificationCodeRes {
    std::string certificationCode;
    RECORD(GetCertificationCodeRes, certificationCode)
  };
  // A code by which the player can prove outside the game who they are in the championship. It is good for once.
  static constexpr PlainCall<GetCertificationCodeRes> RequestGetCertificationCode{
      "/api/voz_final_tournament_received/get_certification_code"};
};

}  // namespace Varek::Net::Http::VozOneTimeToken

namespace Varek {
using Net::Http::VozOneTimeToken::VozOneTimeTokenApi;
}  // namespace Varek
