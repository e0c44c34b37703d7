#pragma once
#include <map>
#include <set>

#include "engine/web/LaidPage.h"

namespace Engine {

// HTML with its style sheets, ready to be laid out. It fetches nothing itself, but names what it would like to have; it
// runs no scripts. A pixel of the page is a unit of the screen.
class HtmlDocument {
 public:
  using Files = std::map<std::string, std::string>;  // by their whole addresses

  HtmlDocument(const std::string& html, const std::string& url, const Files& styleSheets, Vector2 window);
  ~HtmlDocument();

  const std::set<std::string>& MissingStyleSheets() const;  // with these, it has to be read anew
  const std::set<std::string>& Pictures() const;
  std::string Words() const;
  LaidPage LayOut(const Files& pictures);

 private:
  class Container;
  std::unique_ptr<Container> container;
};

}  // namespace Engine
