#include "standin/server/WebPage.h"

#include "engine/data/Regex.h"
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

struct Language {
  const char *ending, *locale;  // of a file's name, and as browsers know it
};
constexpr Language english{"en", "en"};
constexpr Language languages[] = {{"jp", "ja"}, {"kr", "ko"}, english,      {"de", "de"},
                                  {"fr", "fr"}, {"es", "es"}, {"th", "th"}, {"vn", "vi"}};

// The game's own pages are asked for with a number. Those that it opens in the browser have a locale, or nothing.
Language LanguageOf(const PageRequest& request) {
  const int index = ParseInt(request.Argument("languageType")).value_or(-1);
  if (index >= 0 && index < std::ssize(languages)) return languages[index];
  for (const std::string& wish : {request.Argument("lang"), request.browserLanguages})
    for (const Language& language : languages)
      if (wish.starts_with(language.locale)) return language;
  return english;
}

std::optional<std::string> FileIn(const std::string& folder, const std::string& name) {
  const auto path = SafeJoin(folder, name);
  return path ? ReadFile(*path) : std::nullopt;
}

HttpAnswer Found(std::optional<std::string> bytes, const char* type) {
  if (!bytes) return {.status = notFound};
  return {.headers = {{"Content-Type", type}}, .body = std::move(*bytes)};
}

// The client adds the language only to the first address, so links within the site hand it on. Commands to the game
// lead nowhere in a browser.
std::string WithLinksFor(const PageRequest& reader, const std::string& page) {
  static const auto& within = *new Regex(R"re(href="(/web/[^"?]+)\??)re");
  static const auto& button = *new Regex(R"re(<a class="button[^>]*href="app:[^>]*>.*?</a>)re");
  static const auto& command = *new Regex(R"re(<a [^>]*href="app:[^>]*>(.*?)</a>)re");
  const auto language = ParseInt(reader.Argument("languageType"));
  if (language) return within.Replace(page, fmt::format(R"(href="$1?languageType={}&amp;)", *language));
  return command.Replace(button.Replace(page, ""), "$1");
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
  const auto [ending, locale] = LanguageOf(*this);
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
    const PageRequest reader{Url::Query::Parse(request.query), ReaderOf(request, world), world, folder,
                             request.Header("Accept-Language")};
    const std::string body = WithLinksFor(reader, page->write(reader));
    return Found(
        fmt::format(R"(<!DOCTYPE html><html><head><meta charset="utf-8"><meta name="viewport" content="width=750">)"
                    R"(<link rel="stylesheet" href="{}"></head><body>{}</body></html>)",
                    styleSheetPath, body),
        "text/html; charset=utf-8");
  } catch (const ApiError& error) {
    return {.status = error.code};
  }
}

}  // namespace Standin
