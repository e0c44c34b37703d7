#pragma once
#include <map>
#include <set>

#include "engine/net/Url.h"
#include "engine/ui/control/ScrollView.h"

namespace Engine {

class HtmlDocument;
class WebRequest;

// Shows a web page: text, pictures and links, without scripts.
//
//   view->onFinished.Add([] { … });
//   view->Load("https://example.com/news");
//
// Links within the page's site load in the view, and others go to the player's browser. One of the scheme "app" is a
// message to the program: <a href="app://transition?scene=Shop">. Each link is an object of the name of its id.
class PageView : public ScrollView {
 public:
  static constexpr std::string_view MessageScheme = "app://";
  static constexpr double TimeLimit = 20;  // seconds; pictures that aren't there by then are left out
  // Beside these, the code of an error is the server's status. It is never 0.
  static constexpr int Cancelled = -999, TimedOut = -1001, NoConnection = -1004;

  struct Message {
    std::string path;  // the command
    Url::Query arguments;
    std::string rawMessage;
  };

  // Each load that has started ends in one of the other two, unless the view's object goes or is deactivated.
  Event<> onStarted, onFinished;
  Event<int, const std::string&> onError;
  Event<const Message&> onMessage;

  void Load(const std::string& address);
  void ShowHtml(const std::string& html);  // at once, and without files of its own
  void Stop();
  void Follow(const std::string& link);  // as a tap on it does
  const std::string& Address() const { return url; }
  const std::string& Words() const { return words; }

  // "name=value". It is sent to that address's scheme, host and port, and nowhere else.
  void SetCookie(const std::string& address, const std::string& value);
  void SetShown(bool isShown) { Content()->SetActive(isShown); }
  void SetBackground(const Color& color);
  static void ClearCache();  // of the pictures and style sheets that all views share

 protected:
  void OnCreate() override;

 private:
  using Files = std::map<std::string, std::string>;

  Routine LoadPage();
  RoutineOf<Files> Fetch(std::set<std::string> addresses);
  std::unique_ptr<WebRequest> Request(const std::string& address) const;
  bool IsOver(const WebRequest& request) const;
  void Show(HtmlDocument& document, const Files& pictures);
  void Fail(int code, const std::string& message);

  std::string url, words, cookieAddress, cookie;
  double deadline{};
  bool isLoading{};
  TaskHandle loading;
};

}  // namespace Engine
