#include <limits>

#include "engine/data/Number.h"
#include "standin/player/FirstRun.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Engine;

namespace {

void Fill(const ValueType& type, void* value, int64_t number) {
  switch (type.kind) {
    case Kind::Record:
      for (const Field& field : *type.record) Fill(*field.type, field.In(value), number);
      break;
    case Kind::Array:
    case Kind::List:
    case Kind::Optional: Fill(*type.element, type.Resize(value, 1).first, number); break;
    default:
      UseNumber(type.kind, value, [&]<class T>(T& field) {
        using Limits = std::numeric_limits<T>;
        if constexpr (std::is_integral_v<T> && !std::is_same_v<T, bool>)
          field = static_cast<T>(std::clamp<int64_t>(number, Limits::min(), Limits::max()));
      });
  }
}

}  // namespace

struct AnyNumberTest : StandinFixture {};

// Each in turn in a call whose others are 1, the id of much. The sanitizer ends the program when a number overflows.
TEST_F(AnyNumberTest, IsAnsweredOrRefusedInEachCall) {
  server.Run([&](World& world) {
    for (const auto& [path, handler] : Handler::All()) {
      if (path.starts_with("/api/test/")) continue;
      for (const Field& field : handler->requestType) {
        for (const int number : {std::numeric_limits<int>::min(), std::numeric_limits<int>::max()}) {
          const auto request = handler->requestType.Create();
          Fill({.kind = Kind::Record, .record = &handler->requestType}, request.get(), 1);
          Fill(*field.type, field.In(request.get()), number);
          if (!world.Find("ann")) SkipFirstRun(world.FindOrAdd("ann"));  // or the account has just been deleted
          try {
            handler->Answer(Pack(request.get(), handler->requestType, PackedBy::Client), *world.Find("ann"));
          } catch (const ApiError&) {
          }
        }
      }
    }
  });
}

}  // namespace Standin
