/*
 * Loads a page over HTTP, lays it out and fills a scrolling view with it. Load starts the task
 * LoadPage, which fetches the page, then its missing style sheets, then its pictures, and hands
 * the result to Show. One deadline, set by Load, covers all three stages. Fetch goes through a
 * cache that all views share, while ShowHtml skips the network and calls Show at once. Taps on the
 * link objects that Show creates come back through Follow, which may start the next load.
 */
#include "engine/web/PageView.h"

#include "engine/core/Time.h"
#include "engine/device/Device.h"
#include "engine/net/WebRequest.h"
#include "engine/render/Painter.h"
#include "engine/ui/Image.h"
#include "engine/web/HtmlDocument.h"

namespace Engine {

namespace {

constexpr int64_t largestFile = 8 << 20;
constexpr size_t cacheSize = 16 << 20;
constexpr int firstErrorStatus = 400;

struct Cache {
  static Cache& Instance() {
    // Never destroyed, so no view can meet a dead cache while the program ends.
    static auto& cache = *new Cache;
    return cache;
  }
  void Keep(const std::string& address, const std::string& bytes) {
    // A file that doesn't fit empties the whole cache first. With 15 MiB held, one of 2 MiB leaves
    // just those 2 MiB.
    if (size + bytes.size() > cacheSize) *this = {};
    size += bytes.size();
    files[address] = bytes;
  }

  HtmlDocument::Files files;
  size_t size{};
};

bool HasSucceeded(const WebRequest& request) {
  // An answer with status 404 is done and has no network error, yet it counts as failed.
  return request.IsDone() && request.Error().empty() && request.Status() < firstErrorStatus;
}

// Its object's pivot is the page's upper left corner.
class PageGraphic : public Graphic {
 public:
  void Draw(Painter& painter, const Paint& paint) const override { page.Draw(painter, paint); }

  LaidPage page;
};

// An invisible area over the drawn page: PageGraphic paints the link's text, this object only
// takes the tap.
class PageLink : public Graphic, public IPointerClick {
 public:
  void Draw(Painter&, const Paint&) const override {}
  // Follow gets a copy of the address, since what it sets off may show another page and destroy
  // this link.
  void OnPointerClick(const Pointer&) override { GetComponentInParent<PageView>()->Follow(std::string(address)); }

  std::string address;
};

// The area's y axis points up, so its upper edge is Max().y. A sheet 600 high has y = -600 and
// lands with its upper edge at 0.
void Place(SceneObject& object, const Rect& area) {
  constexpr Vector2 upperLeft{0, 1};
  Transform& place = object.GetTransform();
  place.SetAnchors(upperLeft, upperLeft);
  place.SetPivot(upperLeft);
  place.SetSizeDelta(area.Size());
  place.SetAnchoredPosition({area.x, area.Max().y});
}

}  // namespace

void PageView::OnCreate() {
  SetDirections(false, true);
  SetMovement(Movement::Clamped);
}

void PageView::SetCookie(const std::string& address, const std::string& value) {
  cookieAddress = address;
  cookie = value;
}

void PageView::SetBackground(const Color& color) {
  const auto image = GetObject().NeedComponent<Image>();
  image->SetSprite({});
  image->SetColor(color);
}

void PageView::ClearCache() { Cache::Instance() = {}; }

void PageView::Load(const std::string& address) {
  Stop();
  url = address;
  deadline = Time::UnscaledNow() + TimeLimit;
  isLoading = true;
  onStarted();
  loading = StartTask(LoadPage());
}

void PageView::Stop() {
  // After a load has ended there is nothing to cancel, and no error is reported.
  if (!isLoading) return;
  loading.Stop();
  Fail(Cancelled, "The load was cancelled");
}

void PageView::Fail(int code, const std::string& message) {
  // Cleared before the event, so that a listener may call Load again without a second error from
  // Stop.
  isLoading = false;
  onError(code, message);
}

void PageView::Follow(const std::string& link) {
  if (link.starts_with(MessageScheme)) {
    const std::string command = link.substr(MessageScheme.size());
    const size_t query = command.find('?');
    return onMessage(
        {command.substr(0, query), Url::Query::Parse(query == link.npos ? "" : command.substr(query + 1)), link});
  }
  // Empty links and those to a place within the page give an empty address, which isn't handed to
  // the browser.
  const std::string address = link.empty() || link.starts_with('#') ? "" : Url::Resolve(url, link);
  if (Url::IsSameOrigin(address, url)) return Load(address);
  if (!address.empty()) Device::OpenUrl(address);
}

// A redirect to another host is followed without the cookie: the network library sees to that.
std::unique_ptr<WebRequest> PageView::Request(const std::string& address) const {
  WebRequest::Options options{.url = address};
  if (Url::IsSameOrigin(address, cookieAddress)) options.headers["Cookie"] = cookie;
  return std::make_unique<WebRequest>(std::move(options));
}

bool PageView::IsOver(const WebRequest& request) const {
  // The size is checked while the bytes come in, so a file over 8 MiB isn't waited for to its end.
  return request.IsDone() || request.BytesReceived() > largestFile || Time::UnscaledNow() >= deadline;
}

Routine PageView::LoadPage() {
  const auto request = Request(url);
  while (!IsOver(*request)) co_await NextFrame();
  // A page that has grown too large ends here too, with the same code as one that is late.
  if (!request->IsDone()) co_return Fail(TimedOut, "The page did not come to its end");
  if (!request->Error().empty()) co_return Fail(NoConnection, request->Error());
  if (!HasSucceeded(*request)) co_return Fail(request->Status(), "The server has refused the page");

  const Vector2 window = ViewArea().Size();
  // The first reading has no style sheets and serves to learn which ones are missing. If there are
  // some, the document is read again with them, from the body that the request still holds.
  std::optional<HtmlDocument> document(std::in_place, request->Body(), url, Files(), window);
  if (!document->MissingStyleSheets().empty()) {
    const Files styleSheets = co_await Fetch(document->MissingStyleSheets());
    document.emplace(request->Body(), url, styleSheets, window);
  }
  const Files pictures = co_await Fetch(document->Pictures());
  Show(*document, pictures);
  // As in Fail, the flag goes down before the event, so a listener can start the next load.
  isLoading = false;
  onFinished();
}

// The addresses are taken by value, as the set must outlive the waits. Files that fail or come too
// late are missing from the result, and the page is shown without them.
RoutineOf<PageView::Files> PageView::Fetch(std::set<std::string> addresses) {
  Cache& cache = Cache::Instance();
  Files files;
  std::vector<std::unique_ptr<WebRequest>> requests;
  for (const std::string& address : addresses) {
    if (const auto known = cache.files.find(address); known != cache.files.end())
      files.insert(*known);
    else
      requests.push_back(Request(address));
  }
  // The requests have all been made by now, so waiting for them in turn costs about as long as the
  // slowest one.
  for (const auto& request : requests) {
    while (!IsOver(*request)) co_await NextFrame();
    if (HasSucceeded(*request)) cache.Keep(request->Url(), files[request->Url()] = request->Body());
  }
  co_return files;
}

void PageView::ShowHtml(const std::string& html) {
  Stop();
  // The address of the last load stays in force, so links in this text are resolved against it.
  HtmlDocument document(html, url, {}, ViewArea().Size());
  Show(document, {});
}

// Replaces the old page entirely: its link objects go first, then the sheet takes the height of
// the new layout. Link areas count from the sheet's upper left corner.
void PageView::Show(HtmlDocument& document, const Files& pictures) {
  SceneObject& sheet = *Content();
  while (!sheet.Children().empty()) sheet.Children().back()->DestroyNow();
  LaidPage& page = sheet.NeedComponent<PageGraphic>()->page = document.LayOut(pictures);
  words = document.Words();
  StopMovement();
  Place(sheet, {0, -page.height, ViewArea().width, page.height});
  for (const LaidPage::Link& link : page.links) {
    const auto object = SceneObject::Create(link.id.empty() ? "link" : link.id, &sheet);
    object->AddComponent<PageLink>()->address = link.address;
    Place(*object, link.area);
  }
}

}  // namespace Engine
