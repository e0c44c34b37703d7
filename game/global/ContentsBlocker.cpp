/*
 * Reads the table of switches and answers whether a content is on.
 */
#include "game/global/ContentsBlocker.h"

#include "engine/core/Log.h"
#include "engine/data/Json.h"
#include "engine/data/Text.h"
#include "engine/device/Resources.h"

namespace Quarn {

// A number is on unless it is 0. A text is on when it reads true in either case, so "TRUE" is on
// but "1" is off.
static bool IsOn(const Json& value) {
  if (value.IsNumber()) return value.Double() != 0;
  if (value.IsText()) return ToLower(Trim(value.Text())) == "true";
  return value.Bool();
}

void ContentsBlocker::Initialize(std::string_view json) {
  const std::string text = json.empty() ? LoadTextResource("ContentsBlockerSample").value_or("") : std::string(json);
  // Cleared before parsing, so an unreadable table also drops the previous one instead of leaving
  // old switches on.
  availableContents.reset();
  const auto table = Json::Parse(text);
  if (!table || !table->IsObject()) return;
  availableContents.emplace();
  for (const auto& [name, value] : table->Members())
    if (IsOn(value)) availableContents->insert(name);
}

bool ContentsBlocker::IsContentAvailable(std::string_view contentName) const {
  if (!availableContents) Log::Error("コンテンツブロッカーが正しく初期化されていません！");
  return availableContents && availableContents->contains(contentName);
}

}  // namespace Quarn
