#include "standin/server/Handler.h"

#include "standin/Sentences.h"

namespace Standin {

static thread_local std::string_view currentQuery;

std::string_view Handler::Query() { return currentQuery; }

std::string Handler::Answer(std::string_view request, Player& player, std::string_view query) const {
  currentQuery = query;
  const std::shared_ptr<void> record = requestType.Create();
  std::string error;
  const bool isEmpty = Engine::PackReader(request).Next().Is(Engine::PackToken::Type::Nil);
  if (!isEmpty && !Engine::Unpack(request, record.get(), requestType, error, Engine::PackedBy::Client))
    throw std::runtime_error(requestType.Name() + ": " + error);
  return PackedFor(&player, run(record.get(), player));
}

}  // namespace Standin
