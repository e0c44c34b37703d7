#pragma once
#include "game/data/mst/HelpMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Mst {

using CountryCodeMstModel = MstModel<Data::Mst::CountryCodeMstRecord>;

struct CountryCodeMstModelRepository : MstRepository<CountryCodeMstModel> {
  static std::vector<int> GetNumericCodeList() {
    std::vector<int> codes;
    for (const auto& country : GetAll()) codes.push_back(country->numericCode);
    return codes;
  }
  // What the game adds to the countries of the world, beginning with none.
  static std::vector<int> GetOriginalNumericCodeList() {
    constexpr int lastOfficialCode = 899;
    std::vector<int> codes{0};
    for (const int code : GetNumericCodeList())
      if (code > lastOfficialCode) codes.push_back(code);
    return codes;
  }
};

}  // namespace Varek::Model::Mst
