/*
 * Keeps a table of web pages by address or announcement number and answers lookups with the page
 * of the player's language. The first lookup on an empty table loads the packaged one, while
 * InitializeLoader can set another beforehand and replaces all entries at once.
 */
#include "game/global/WebUrlLoader.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/Resources.h"
#include "framework/config/Deployment.h"
#include "game/global/StringEx.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {

// The Korean page is also that of players who have no language of their own here.
static const std::string& PageOf(const WebUrl& url) {
  switch (LocalizationManager::Language()) {
    case LanguageType::EN: return url.EN;
    case LanguageType::DE: return url.DE;
    case LanguageType::FR: return url.FR;
    case LanguageType::ES: return url.ES;
    case LanguageType::TH: return url.TH;
    case LanguageType::VN: return url.VN;
    case LanguageType::Unknown:
    case LanguageType::JP:
    case LanguageType::KR: break;
  }
  return url.KR;
}

void WebUrlLoader::InitializeLoader(std::string_view json) {
  std::string error;
  auto document = ReadJsonDocument<WebUrlOverride>(json, error);
  if (!document) {
    if (!json.empty()) {
      Log::Error("WebUrlLoader init failed : {}", error);
      Log::Debug("{}", json);
    }
    document = WebUrlOverride::LoadFromJson(LoadTextResource("WebUrlOverride_Sample").value_or(""));
  }
  webUrls.clear();
  if (!document) return;
  // The map copies the key before it moves the record, and of two records with the same key the
  // first stays.
  for (WebUrl& url : document->WebUrlList) webUrls.emplace(url.Key, std::move(url));
  webUrls.erase("");  // would replace every page that has no entry
}

std::optional<std::string> WebUrlLoader::GetLocalizedURL(std::string_view originalUrl) {
  if (webUrls.empty()) InitializeLoader("");
  auto found = webUrls.find(originalUrl);
  if (found != webUrls.end() && found->second.Type == WebUrl::OnStagingProfileMaker) {
    const auto& deployment = Deployment::Current();
    return Replace(PageOf(found->second), deployment.profileMaker, deployment.stagingProfileMaker);
  }
  if (found == webUrls.end())
    found = webUrls.find(StringEx::GetMiddleString(originalUrl, "announceMstId=", "&").value_or(""));
  return found == webUrls.end() ? std::nullopt : std::optional(PageOf(found->second));
}

}  // namespace Quarn
