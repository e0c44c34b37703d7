#pragma once
#include "engine/ui/control/Button.h"
#include "game/view/web_view/WebViewParts.h"

// Pages for developers.
namespace Varek::View::WebView {

class BannerParts : public Component {
 public:
  void SetUrl(const std::string& value) { url = value; }

 protected:
  void OnStart() override;

 private:
  AUTHORED(std::string, url, "/web/banner/get_banner_data");
};

// The server's tools for the player who is logged in.
class DebugToolParts : public Component {
 public:
  std::string GetUrl() const;
  void OnClickClose() { GetObject().Destroy(); }

 protected:
  void OnStart() override;

 private:
  WIRED(WebViewParts, debugToolMainParts);
  WIRED(Button, closeButton);
  AUTHORED(std::string, Url, "/web/debug/index");
};

// The place of those tools on a screen.
class DebugParts : public Component {
 public:
  void SetView();
  void OnClickClose();

 private:
  Ref<DebugToolParts> debugTool;
};

}  // namespace Varek::View::WebView
