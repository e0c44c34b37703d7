#pragma once
#include "engine/net/Url.h"
#include "standin/server/ByPath.h"
#include "standin/server/HttpHost.h"

namespace Standin {

struct Player;
class World;

struct PageRequest {
  std::string Argument(std::string_view name) const;  // empty when there is none
  // The text of NAME.html under data/pages/ in the reader's language, or of NAME.kr.html and its like where there is
  // one. A missing file ends the request with 404.
  std::string Text(const std::string& name) const;

  Engine::Url::Query query;
  Player* player;  // whose session the cookie names; none without that
  World& world;
  std::string folder;
  std::string browserLanguages;  // "de-DE,de;q=0.9"; the game itself sends none
};

// A page of the game's web site. The handler gives what stands in its body, and ApiError refuses with a status of HTTP.
//
//   static const WebPage rules("/web/guild_event/top", [](const PageRequest& request) { return request.Text("rules");
//   });
class WebPage : public ByPath<WebPage> {
 public:
  using Write = std::function<std::string(const PageRequest&)>;

  WebPage(const std::string& path, Write write) : ByPath(path), write(std::move(write)) {}
  // Also for the site's style sheet, and for the game's sprites under "/web/pictures/".
  static HttpAnswer Answer(const HttpRequest& request, World& world, const std::string& dataFolder);

 private:
  const Write write;
};

}  // namespace Standin
