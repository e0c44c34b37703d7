#include "standin/server/WebPage.h"

#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "standin/SampleTexts.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Engine;

namespace {

constexpr int notFound = 404;
constexpr std::string_view picturesPath = "/web/pictures/", sessionCookie = "PHPSESSID=";
constexpr const char* styleSheetPath = "/web/style.css";
constexpr std::pair<const char*, const char*> languages[] = {  // the ends of files' names, and the locales
    {"jp", "ja"}, {"kr", "ko"}, {"en", "en"}, {"de", "de"}, {"fr", "fr"}, {"es", "es"}, {"th", "th"}, {"vn", "vi"}};

std::optional<std::string> FileIn(const std::string& folder, const std::string& name) {
  const auto path = SafeJoin(folder, name);
  return path ? ReadFile(*path) : std::nullopt;
}

HttpAnswer Found(std::optional<std::string> bytes, const char* type) {
  if (!bytes) return {.status = notFound};
  return {.headers = {{"Content-Type", type}}, .body = std::move(*bytes)};
}

Player* ReaderOf(const HttpRequest& request, World& world) {
  const std::string cookie = request.Header("Cookie");
  return cookie.starts_with(sessionCookie) ? world.FindBySession(cookie.substr(sessionCookie.size())) : nullptr;
}

}  // namespace

std::string PageRequest::Argument(std::string_view name) const {
  const std::string* value = query.Find(name);
  return value ? *value : "";
}

std::string PageRequest::Text(const std::string& name) const {
  const int index = ParseInt(Argument("languageType")).value_or(-1);
  const auto [ending, locale] = index >= 0 && index < std::ssize(languages) ? languages[index] : std::pair("en", "en");
  if (const auto text = FileIn(folder, name + "." + ending + ".html")) return *text;
  if (const auto text = FileIn(folder, name + ".html")) return TranslatedPage(locale, world, *text);
  throw ApiError(notFound, "There is no such page");
}

HttpAnswer WebPage::Answer(const HttpRequest& request, World& world, const std::string& dataFolder) {
  const std::string folder = dataFolder + "/pages";
  if (request.path == styleSheetPath) return Found(FileIn(folder, "style.css"), "text/css");
  if (request.path.starts_with(picturesPath))
    return Found(FileIn(DataFolders::Package() + "/scenes/sprites", request.path.substr(picturesPath.size())),
                 "image/png");
  const WebPage* page = Find(request.path);
  if (!page) return {.status = notFound};
  try {
    const std::string body = page->write({Url::Query::Parse(request.query), ReaderOf(request, world), world, folder});
    return Found(
        fmt::format(R"(<!DOCTYPE html><html><head><meta charset="utf-8"><link rel="stylesheet" href="{}"></head>)"
                    "<body>{}</body></html>",
                    styleSheetPath, body),
        "text/html; charset=utf-8");
  } catch (const ApiError& error) {
    return {.status = error.code};
  }
}

}  // namespace Standin
