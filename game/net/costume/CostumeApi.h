/*
 * Describes two server calls: one fetches the player's costumes and names the table of their
 * records, the other sends the id of one costume and names no table.
 */
#pragma once
#include "game/data/costume/CostumeDataRecord.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Costume {

struct CostumeDataRes {
  std::vector<Data::Costume::CostumeDataRecord> costumeDataList;
  RECORD(CostumeDataRes, costumeDataList)
};

struct CostumeApi {
  struct SetCostumeDataReq {
    int costumeMstId{};
    RECORD(SetCostumeDataReq, costumeMstId)
  };
  struct SetCostumeDataRes {
    // False is a refusal inside an answer that did arrive, so it doesn't show up as a failed call.
    // Check it before showing the new costume.
    bool result{};
    std::string message;  // says why not
    RECORD(SetCostumeDataRes, result, message)
  };

  static constexpr StoringCall<CostumeDataRes> GetCostumeDataList{"/api/costume/get_costume_data_list",
                                                                  tablesOf<Data::Costume::CostumeDataRecord>};
  // The player's row follows with the next answer that brings it.
  static constexpr StoringCall<SetCostumeDataRes, SetCostumeDataReq> SetCostumeData{"/api/costume/set_costume_data"};
};

}  // namespace Varek::Net::Http::Costume

namespace Varek {
using Net::Http::Costume::CostumeApi;
}
