#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Net::Http::Common {

// Where the server reads a record, though it has no fields. The other calls without parameters send none.
struct FieldlessReq {
  RECORD(FieldlessReq)
};

// The answer of calls that only say whether they worked.
struct CommonRes {
  bool success{};
  std::string message;

  RECORD(CommonRes, success, message)
};

struct BasicResponce {
  bool result{};
  std::string message;

  RECORD(BasicResponce, result, message)
};

}  // namespace Varek::Net::Http::Common

namespace Varek {
using Net::Http::Common::BasicResponce;
using Net::Http::Common::CommonRes;
using Net::Http::Common::FieldlessReq;
}  // namespace Varek
