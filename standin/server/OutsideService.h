#pragma once
#include "standin/World.h"
#include "standin/server/ApiError.h"
#include "standin/server/ByPath.h"
#include "standin/server/HttpHost.h"

// The services outside the game: documents, messages, advertisements, reports. Their paths begin with "/services/" and
// they speak JSON. Faults strike them as any call, but the log of requests doesn't name them: they come at any time.
namespace Standin {

struct JsonText {
  JsonText(const Engine::Json& json) : text(json.Write()) {}
  explicit JsonText(std::shared_ptr<const std::string> json) : shared(std::move(json)) {}

  std::string text;
  std::shared_ptr<const std::string> shared;  // in its place
};

// Answers a POST. ApiError refuses it, with a status of HTTP as its code.
class ServiceOperation : public ByPath<ServiceOperation> {
 public:
  using Run = std::function<JsonText(const Engine::Json& request, World& world)>;
  ServiceOperation(const std::string& name, Run run) : ByPath("/services/" + name), run(std::move(run)) {}

  static HttpAnswer Answer(const HttpRequest& request, World& world);

 private:
  const Run run;
};

// Greets a client that has opened a lasting line and said what it wants. The line then stands in world.serviceLines for
// as long as it lasts. ApiError cuts it.
class ServiceStream : public ByPath<ServiceStream> {
 public:
  using Greet = std::function<void(const ServiceListener& line, World& world)>;
  ServiceStream(const std::string& name, Greet greet) : ByPath("/services/" + name), greet(std::move(greet)) {}

  static void Accept(const HttpRequest& request, WebSocket& socket, World& world);

 private:
  const Greet greet;
};

}  // namespace Standin
