#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/present_box/PresentBoxRecords.h"

namespace Varek::Net::Http::PresentBox {

// Presents are never stored: each screen asks for them.
struct PresentBoxApi {
  static constexpr const char* GetPresentDataUrl = "/api/present/get_present_data";
  static constexpr const char* GetPresentHistoryDataUrl = "/api/present/get_present_history_data";
  static constexpr const char* GainPresentUrl = "/api/present/gain_present";

  static constexpr PlainCall<GetPresentDataRes> GetPresentData{GetPresentDataUrl};
  static auto GetPresentHistoryData(const AnswerCallback<GetPresentDataRes>& callback = {},
                                    const ApiErrors& onError = {}) {
    return AppMsgPackDataApi::Post<GetPresentDataRes>(GetPresentHistoryDataUrl, GetPresentDataReq(), callback, onError);
  }
  // Afterwards all that the player owns is unknown until it is loaded again. Ends when the crystals have been asked
  // for as well, whatever became of that; with none only when the receipt itself has failed.
  static RoutineOf<std::optional<ReceivePresentRes>> ReceivePresent(bool sendCardStorageFlag,
                                                                    std::vector<int> presentDataId,
                                                                    ApiErrors onError = {});
};

}  // namespace Varek::Net::Http::PresentBox

namespace Varek {
using Net::Http::PresentBox::PresentBoxApi;
}  // namespace Varek
