/*
 * Fetches the talk events of the characters and starts one of them. The list brings the player's
 * ticket count along with the cost and status of each event; a chosen event is then started by its
 * character and level. Both calls go through AppMsgPackDataApi::Post, which gets the callback and
 * the error handlers unchanged, and nothing is kept here between them.
 */
#pragma once
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Net::Http::CharaTalkEvent {

struct LoveTalkEventData {
  int characterUniqueId{}, level{};
  int cost{};    // in tickets
  // Travels as a plain int and has to be cast before it is compared with the enum.
  int status{};  // a LevelButtonStatus

  RECORD(LoveTalkEventData, characterUniqueId, level, cost, status)
};

struct GetCharaTalkEventDataListRes {
  int ticketCount{};
  std::vector<LoveTalkEventData> talkEventData;
  bool isFirstPlay{};

  RECORD(GetCharaTalkEventDataListRes, ticketCount, talkEventData, isFirstPlay)
};

// Cost and status aren't sent, only the pair that names the event.
struct CharaTalkEventParticipateReq {
  int characterUniqueId{}, level{};
  RECORD(CharaTalkEventParticipateReq, characterUniqueId, level)
};

struct CharaTalkEventParticipateRes {
  int userTitleMstId{};  // below 1: none
  RECORD(CharaTalkEventParticipateRes, userTitleMstId)
};

struct CharaTalkEventApi {
  static constexpr const char* GetCharaTalkEventDataListUrl = "/api/talk_event/get_data_list";
  static constexpr const char* CharaTalkEventParticipateUrl = "/api/talk_event/participate_in_event";

  static auto GetCharaTalkEventDataList(AnswerCallback<GetCharaTalkEventDataListRes> callback, ApiErrors onError = {}) {
    // The list needs no parameters, so std::nullopt stands in place of a request.
    return AppMsgPackDataApi::Post<GetCharaTalkEventDataListRes>(GetCharaTalkEventDataListUrl, std::nullopt, callback,
                                                                 onError);
  }
  static auto StartCharaTalkEventScene(int characterUniqueId, int level,
                                       AnswerCallback<CharaTalkEventParticipateRes> callback, ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<CharaTalkEventParticipateRes>(
        CharaTalkEventParticipateUrl, CharaTalkEventParticipateReq{characterUniqueId, level}, callback, onError);
  }
};

}  // namespace Varek::Net::Http::CharaTalkEvent

namespace Varek {
using Net::Http::CharaTalkEvent::CharaTalkEventApi;
using Net::Http::CharaTalkEvent::LoveTalkEventData;
}  // namespace Varek
