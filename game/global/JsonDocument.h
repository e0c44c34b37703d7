#pragma once
#include "engine/data/RecordJson.h"
#include "game/Varek.h"

namespace Quarn {

// What authors keep as one JSON object; none when the text can't be read as such a record.
template <class Document>
std::optional<Document> ReadJsonDocument(std::string_view text) {
  const auto json = Json::Parse(text);
  Document document;
  std::string error;
  return json && FromJson(*json, document, error) ? std::optional(std::move(document)) : std::nullopt;
}

}  // namespace Quarn
