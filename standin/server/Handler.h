#pragma once
#include <functional>
#include <memory>

#include "standin/World.h"
#include "standin/server/ApiError.h"
#include "standin/server/ByPath.h"

namespace Standin {

// Answers one call of the game API, with the records that the client uses, or a vector of them:
//
//   static const Handler rename("/api/user/rename", [](const RenameReq& request, Player& player) {
//     Require(!request.name.empty(), "A name is needed");
//     player.One<UserRecord>().name = request.name;
//     return RenameRes{.success = true};
//   });
class Handler : public ByPath<Handler> {
 public:
  template <class F>
  Handler(const std::string& path, F answer) : Handler(path, &F::operator(), std::move(answer)) {}

  // Takes and gives packed records.
  std::string Answer(std::string_view request, Player& player, std::string_view query = {}) const;
  // Of the address of the call that is being answered.
  static std::string_view Query();

  const Engine::RecordType& requestType;
  const Engine::ValueType& answerType;  // a record, or a vector of them

 private:
  template <class F, class Request, class Result>
  Handler(const std::string& path, Result (F::*)(const Request&, Player&) const, F answer)
      : ByPath(path),
        requestType(Engine::RecordTypeOf<Request>()),
        answerType(Engine::valueType<Result>),
        run([answer = std::move(answer)](const void* request, Player& player) {
          return PackResult(answer(*static_cast<const Request*>(request), player));
        }) {}

  template <class T>
  static std::string PackResult(const T& record) {
    return Engine::Pack(record, Engine::PackedBy::Server);
  }
  template <class T>
  static std::string PackResult(const std::vector<T>& records) {
    Engine::PackWriter writer;
    writer.Array(records.size());
    for (const T& record : records) writer.bytes += PackResult(record);
    return std::move(writer.bytes);
  }

  std::function<std::string(const void* request, Player& player)> run;
};

}  // namespace Standin
