#pragma once
#include <functional>
#include <memory>

#include "standin/ApiError.h"
#include "standin/ByPath.h"
#include "standin/World.h"

namespace Standin {

// Answers one call of the game API, with the records that the client uses:
//
//   static const Handler rename("/api/user/rename", [](const RenameReq& request, Player& player) {
//     if (request.name.empty()) throw ApiError(10'001, "A name is needed");
//     player.One<UserRecord>().name = request.name;
//     return RenameRes{.success = true};
//   });
class Handler : public ByPath<Handler> {
 public:
  template <class F>
  Handler(const std::string& path, F answer) : Handler(path, &F::operator(), std::move(answer)) {}

  // Takes and gives packed records.
  std::string Answer(std::string_view request, Player& player) const;

 private:
  template <class F, class Request, class Result>
  Handler(const std::string& path, Result (F::*)(const Request&, Player&) const, F answer)
      : ByPath(path),
        requestType(Engine::RecordTypeOf<Request>()),
        resultType(Engine::RecordTypeOf<Result>()),
        run([answer = std::move(answer)](const void* request, Player& player) -> std::shared_ptr<void> {
          return std::make_shared<Result>(answer(*static_cast<const Request*>(request), player));
        }) {}

  const Engine::RecordType& requestType;
  const Engine::RecordType& resultType;
  std::function<std::shared_ptr<void>(const void* request, Player& player)> run;
};

}  // namespace Standin
