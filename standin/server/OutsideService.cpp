/*
 * Answers calls to outside services and keeps their lasting lines, both found by path; an ApiError
 * becomes an HTTP status for the first and a cut for the second.
 */
#include "standin/server/OutsideService.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "standin/server/SentTexts.h"

namespace Standin {

using Engine::Json;

HttpAnswer ServiceOperation::Answer(const HttpRequest& request, World& world) {
  const ServiceOperation* operation = Find(request.path);
  if (!operation) return {.status = 404};
  try {
    // A body that can't be parsed goes on as a default Json, so the operation has to refuse what
    // it lacks.
    auto [text, shared] = operation->run(JsonFrom(Json::Parse(request.body).value_or(Json()), longestReport), world);
    return {
        .headers = {{"Content-Type", "application/json"}}, .body = std::move(text), .sharedBody = std::move(shared)};
  } catch (const ApiError& refusal) {
    return {.status = refusal.code, .body = Json::Object({{"error", refusal.what()}}).Write()};
  }
}

void ServiceStream::Accept(const HttpRequest& request, WebSocket& socket, World& world) {
  const ServiceStream* stream = Find(request.path);
  if (!stream) return socket.Cut();
  socket.onText = [stream, path = request.path, &socket, &world](const std::string& text) {
    if (std::ranges::count(world.serviceLines, &socket, &ServiceListener::socket)) return;  // wants only one thing
    try {
      const ServiceListener line{&socket, path, JsonFrom(Json::Parse(text).value_or(Json()))};
      stream->greet(line, world);
      // Listed only once greet has returned, so a refused line isn't left behind.
      world.serviceLines.push_back(line);
    } catch (const ApiError& refusal) {
      Engine::Log::Warning("The server refused {}: {}", path, refusal.what());
      socket.Cut();
    }
  };
  // The list holds a bare pointer to the socket, so the entry must go when it closes.
  socket.onClosed = [&socket, &world] {
    std::erase_if(world.serviceLines, [&](const ServiceListener& line) { return line.socket == &socket; });
  };
}

}  // namespace Standin
