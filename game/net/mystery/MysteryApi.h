/*
 * Posts a guessed character name and passes the server's answer to the caller's callback. The name
 * isn't checked or altered on the way, so whether the guess is right is for the server to decide.
 */
#pragma once
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Net::Http::Mystery {

struct GuessMysteryManReq {
  std::string characterName;
  RECORD(GuessMysteryManReq, characterName)
};

struct GuessMysteryManRes {
  bool isNewStageOpen{};
  std::string popupText;  // for a right guess as well as for a wrong one
  RECORD(GuessMysteryManRes, isNewStageOpen, popupText)
};

struct MysteryApi {
  static constexpr const char* GuessMysteryManURL = "/api/mystery_event/guess_mystery_man";

  // The request gets its own copy of the name, so the caller's string needn't outlive the call.
  static auto GuessMysteryMan(const std::string& characterName, const AnswerCallback<GuessMysteryManRes>& callback,
                              const ApiErrors& onError) {
    return AppMsgPackDataApi::Post<GuessMysteryManRes>(GuessMysteryManURL, GuessMysteryManReq{characterName}, callback,
                                                       onError);
  }
};

}  // namespace Varek::Net::Http::Mystery

namespace Varek {
using Net::Http::Mystery::MysteryApi;
}
