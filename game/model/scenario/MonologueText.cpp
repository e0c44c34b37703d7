/*
 * Builds a page of a story from its JSON and the translated lines. MonologueText::Read checks the
 * required parts, reads the looks and options, sorts the lines by number and deals them out to the
 * paragraphs in turn. Each paragraph then splits its texts at line breaks and cuts the pieces into
 * plain and big words. The Read functions of lines and paragraphs are a separate way in, for JSON
 * that already spells out its words.
 */
#include "game/model/scenario/MonologueText.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"

namespace Varek::Model::Scenario {

using Quarn::TranslateData;

namespace {

constexpr std::string_view openingMark = "<word_", closingMark = "</>";
// The mark's six characters, one letter and ">" make 8.
constexpr size_t openingLength = 8;  // with its letter and ">"

// "page:12" gives 12. Without a colon rfind returns npos, which wraps to 0 when 1 is added, so the
// whole key is parsed. What is no number counts as 0.
int NumberOf(const TranslateData& line) { return ParseInt(line.KEY.substr(line.KEY.rfind(':') + 1)).value_or(0); }

// A speed of 0 would never end its animation.
float SpeedOf(const Json& value) { return value.Float() > 0 ? value.Float() : 1; }

std::span<const TranslateData> GetTranslateDatasFromParagraph(const Json& paragraph, std::span<const TranslateData> all,
                                                              size_t& position) {
  // Only the number of lines in the JSON matters here; their text comes from the translations.
  const size_t wanted = paragraph["lines"].Size();
  const auto rest = all.subspan(std::min(position, all.size()));
  // Advances by the full number even when lines run short. With 5 lines and paragraphs of 3, 4 and
  // 2, the first gets 3, the second the last 2, and the third none, as position is then 7. The min
  // above keeps subspan within its range.
  position += wanted;
  if (rest.size() < wanted)
    Log::Error("GetTranslateDatasFromParagraph failed, TranslateData list count is short : {}/{}", all.size(), wanted);
  return rest.first(std::min(wanted, rest.size()));
}

void ReadBackground(const Json& background, MonologueText& page) {
  const Json& color = background["color"];
  page.backgroundColor = {color["r"].Float(), color["g"].Float(), color["b"].Float(), 1};
  // A missing alpha must become -1, because 0 already turns the fainter animations on.
  page.bgAlpha = color["a"].Float(-1);
  for (const Json& change : background["change_timing"].Items())
    if (change["time"].Float() > 0)
      page.bgChangeTiming.push_back({change["time"].Float(), change["bg_image_num"].Int(),
                                     SpeedOf(change["fade_out_time"]), SpeedOf(change["fade_in_time"])});
  for (const Json& place : background["position"].Items())
    page.backgroundPosition.push_back({place["x"].Float(), place["y"].Float()});
  if (const Json& animation = background["animation"]; animation.IsObject())
    page.animationOption = {animation["start_time"].Float(), animation["name"].Text()};
}

void ReadOptions(const Json& data, MonologueText& page) {
  const Json &se = data["se_option"], &skip = data["skip_option"];
  page.seOption = {se["start_time"].Float(), se["cue_sheet"].Text(), se["cue_name"].Text()};
  // Whether the object is there decides, not its time; without it the option stays empty.
  if (const Json& stop = data["stop_bgm_option"]; stop.IsObject()) page.stopBgmOption = {stop["stop_time"].Float()};
  if (const Json& shiver = data["vibration"]; shiver.IsObject()) page.vibOption = {shiver["start_time"].Float()};
  page.specialActionId = data["special_action"]["action_id"].Int();
  page.skipOption = {skip["bg_change_alive"].Bool(), skip["stop_bgm_alive"].Bool(), skip["play_se_alive"].Bool()};
}

}  // namespace

LineObject LineObject::Cut(std::string_view text, std::string_view source) {
  LineObject cut;
  std::string_view rest = text;
  // The body runs at least once, so an empty text still gives a line with one empty word.
  do {
    if (!rest.starts_with(openingMark)) {
      // For "until <word_r>dawn</>" this first takes "until ". In the next round the closing mark
      // is at 12, so the word is the 4 characters from 8 on, "dawn", in red, and 15 characters are
      // removed.
      const auto plain = rest.substr(0, rest.find(openingMark));
      cut.splitedWords.push_back({.word = std::string(plain)});
      rest.remove_prefix(plain.size());
      continue;
    }
    const size_t end = rest.find(closingMark);
    // A closing mark before position 8 would make the length below wrap around. The words cut so
    // far are kept.
    if (end == rest.npos || end < openingLength) {
      Log::Error("LineObject parse error : {}{}", source, text);
      break;
    }
    cut.splitedWords.push_back({.word = std::string(rest.substr(openingLength, end - openingLength)),
                                .isBig = true,
                                .isRed = rest[openingMark.size()] == 'r'});
    rest.remove_prefix(end + closingMark.size());
  } while (!rest.empty());
  return cut;
}

LineObject LineObject::Read(const Json& line) {
  LineObject read{.line = line["line"].Text()};
  for (const Json& word : line["words"].Items())
    read.splitedWords.push_back(
        {word["word"].Text(), word["is_big"].Bool(), word["is_red"].Bool(), word["bg_image_num"].Int(-1)});
  return read;
}

ParagraphObject ParagraphObject::Of(std::span<const TranslateData> lines) {
  ParagraphObject paragraph;
  for (const auto& line : lines) {
    // One translated text can give several lines, so a paragraph may have more lines than its JSON
    // counts.
    const auto pieces = Split(line.GetLocalized(), "\n");
    const std::string source = pieces.size() == 1 ? "0/" + line.KEY + "/" : "";  // these texts have no number
    for (const auto& piece : pieces) paragraph.lineObjs.push_back(LineObject::Cut(piece, source));
  }
  return paragraph;
}

ParagraphObject ParagraphObject::Read(const Json& paragraph) {
  ParagraphObject read;
  for (const Json& line : paragraph["lines"].Items()) read.lineObjs.push_back(LineObject::Read(line));
  return read;
}

std::optional<MonologueText> MonologueText::Read(std::string_view storyText, std::vector<TranslateData> lines) {
  // Text that can't be parsed becomes an empty value, which then fails the check of the required
  // parts.
  const Json data = Json::Parse(storyText).value_or(Json());
  const Json &background = data["background"], &paragraphs = data["monologue"]["paragraphs"];
  if (!background["color"].IsObject() || !background["position"].IsArray() || !paragraphs.IsArray()) return {};

  MonologueText page;
  ReadBackground(background, page);
  ReadOptions(data, page);
  // Must come before the dealing, which goes by position alone. Lines with equal numbers keep the
  // order they came in.
  std::ranges::stable_sort(lines, {}, NumberOf);
  size_t position = 0;
  for (const Json& paragraph : paragraphs.Items())
    page.paragraphList.push_back(ParagraphObject::Of(GetTranslateDatasFromParagraph(paragraph, lines, position)));
  return page;
}

}  // namespace Varek::Model::Scenario
