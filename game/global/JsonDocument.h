#pragma once
#include "engine/data/RecordJson.h"
#include "game/Varek.h"

namespace Quarn {

// What authors keep as one JSON object; none when the text can't be read as such a record, and the error says why.
template <class Document>
std::optional<Document> ReadJsonDocument(std::string_view text, std::string& error) {
  const auto json = Json::Parse(text, &error);
  Document document;
  return json && FromJson(*json, document, error) ? std::optional(std::move(document)) : std::nullopt;
}
template <class Document>
std::optional<Document> ReadJsonDocument(std::string_view text) {
  std::string error;
  return ReadJsonDocument<Document>(text, error);
}

}  // namespace Quarn
