#include "tests/play/Shots.h"

#include <SDL_image.h>
#include <fmt/format.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <map>

#include "engine/core/scene/Wired.h"
#include "engine/data/Text.h"
#include "engine/render/PictureFile.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/render/text/TextLines.h"
#include "engine/ui/Image.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/layout/PlainColumn.h"
#include "engine/ui/looks/SceneFiles.h"
#include "game/global/language/LocalizationManager.h"
#include "tests/play/Sight.h"

namespace Play {

using namespace Engine;

namespace {

constexpr int smallWidth = 300;
constexpr float smallestLetters = 12;
constexpr int sheetColumns = 6, sheetGap = 8;

RenderDevice::Options ScreenOptions() {
  RenderDevice::Options options{.kind = RenderDevice::Kind::Offscreen};
  if (const char* size = std::getenv("SIZE")) std::sscanf(size, "%dx%d", &options.width, &options.height);
  return options;
}

int SmallHeight() { return smallWidth * ScreenOptions().height / ScreenOptions().width; }

std::string FileName(std::string words) {
  constexpr size_t longest = 60;
  std::ranges::replace_if(words, [](unsigned char c) { return !std::isalnum(c) && c != '.'; }, '-');
  return words.substr(0, longest);
}

SDL_Surface* SurfaceOf(std::vector<uint8_t>& pixels, int width, int height) {
  return SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), width, height, 32, width * 4, SDL_PIXELFORMAT_RGBA32);
}

// The Japanese words of the code stand in for a text that has no row. Kana begin with these bytes.
bool LacksRow(const std::string& words) {
  const auto has = [&](const char* part) { return words.find(part) != words.npos; };
  const bool isJapanese = has("\xE3\x81") || has("\xE3\x82");
  return has("Error : ") || (isJapanese && Quarn::LocalizationManager::Language() != LuskoCommon::LanguageType::JP);
}

bool LeavesBox(const Text& text) {
  const TextLayout& layout = text.GetLayout();
  const Rect lines = layout.Bounds();
  const float slack = layout.FontSize() / 2;  // a line is higher than its letters
  return !layout.IsComplete() || lines.width > layout.Box().x + 2 || lines.height > layout.Box().y + slack;
}

bool IsLetter(char16_t c) {
  return (c < 0x80 && std::isalpha(c)) || (c >= 0xC0 && c < 0x250) || (c >= 0x1E00 && c < 0x1F00);
}

// "Gildenschl|acht"
bool TearsWord(const Text& text) {
  const std::u16string words = ToUtf16(text.GetText());
  return std::ranges::any_of(LineStarts(text.GetLayout()), [&](int start) {
    const auto at = static_cast<size_t>(start);
    return start > 0 && at < words.size() && IsLetter(words[at - 1]) && IsLetter(words[at]);
  });
}

// Who sets no words sees those of the field: "Team name" on teamNameText. In English they may be meant.
bool IsNameOfField(const Text& text) {
  if (Quarn::LocalizationManager::Language() == LuskoCommon::LanguageType::EN) return false;
  const SceneObject& object = text.GetObject();
  const bool isLabel = object.Name() == "label" && object.Parent();
  const std::string words = ToLower(Replace(text.GetText(), " ", ""));
  return words.size() < text.GetText().size() &&
         ToLower(isLabel ? object.Parent()->Name() : object.Name()).starts_with(words);
}

// A line is higher than its letters.
Rect LettersOf(const Text& text) {
  const Transform& place = text.GetObject().GetTransform();
  const Rect lines = text.GetLayout().Bounds(), box = place.LocalRect();
  const float slack = std::min(text.GetLayout().FontSize() * 0.3f, lines.height / 2);
  return place.World().Bounds({box.x + lines.x, box.y + lines.y + slack, lines.width, lines.height - 2 * slack});
}

// Among the texts of a row or panel. Those with the same words are a text and its glow.
void FindCollisions(const std::vector<SceneObject*>& shown, std::vector<std::string>& found) {
  std::map<const SceneObject*, std::vector<Ref<Text>>> texts;
  for (const auto* object : shown) {
    const auto text = object->GetComponent<Text>();
    if (!text || !text->IsEnabled()) continue;
    auto& neighbours = texts[object->Parent()];
    for (const auto& other : neighbours) {
      const Rect both = LettersOf(*text).Intersection(LettersOf(*other));
      if (both.width > 4 && both.height > 4 && text->GetText() != other->GetText())
        found.push_back(
            fmt::format("\"{}\" lies on \"{}\" on {}", text->GetText(), other->GetText(), Sight::PathOf(*object)));
    }
    neighbours.push_back(text);
  }
}

void FindFrowns(SceneObject& object, std::vector<std::string>& found) {
  const std::string path = Sight::PathOf(object);
  for (const auto& component : object.Components()) {
    const auto column = component->Fields() ? component->PartsObject().GetComponent<PlainColumn>() : nullptr;
    if (column && column->IsEnabled() && !column->IsEmpty() && SceneFiles::Of(component->Type()).IsNull())
      found.push_back(fmt::format("a view without scene data: {}", component->Type().name));
  }
  if (const auto column = object.GetComponent<PlainColumn>(); column && column->ShowsPanel())
    found.push_back(fmt::format("a placeholder: {}", path));
  const auto image = object.GetComponent<Image>();
  if (image && image->IsEnabled() && image->Color().a > 0 && image->Sprite() && !image->Sprite()->texture)
    found.push_back(fmt::format("a picture that nobody has: \"{}\" on {}", image->Sprite()->name, path));
  const auto text = object.GetComponent<Text>();
  if (!text || !text->IsEnabled() || text->GetText().empty() || object.GetComponentInParent<InputField>()) return;
  if (LacksRow(text->GetText()))
    found.push_back(fmt::format("a text without a row: \"{}\" on {}", text->GetText(), path));
  if (IsNameOfField(*text)) found.push_back(fmt::format("words that nobody set: \"{}\" on {}", text->GetText(), path));
  if (TearsWord(*text)) found.push_back(fmt::format("a torn word: \"{}\" on {}", text->GetText(), path));
  const float size = text->GetLayout().FontSize(), wanted = text->Style().fitsBox ? size : text->FontSize();
  if (size < smallestLetters || size < wanted)
    found.push_back(fmt::format("letters of {}, not {}: \"{}\" on {}", size, wanted, text->GetText(), path));
  if (LeavesBox(*text)) found.push_back(fmt::format("a text that leaves its box: \"{}\" on {}", text->GetText(), path));
}

}  // namespace

Shots::Shots(const std::string& test) {
  const char* root = std::getenv("SHOTS");
  if (!root || !*root) return;
  folder = fmt::format("{}/{}", root, test);
  std::filesystem::remove_all(folder);
}

std::optional<LuskoCommon::LanguageType> Shots::Language() {
  using enum LuskoCommon::LanguageType;
  const char* wanted = std::getenv("SPEAK");
  if (!wanted) return std::nullopt;
  for (const auto each : {KR, EN, DE, FR, ES, TH, VN})
    if (ToUpper(Quarn::LocalizationManager::GetLanguageFolderName(each)) == wanted) return each;
  throw std::invalid_argument(fmt::format("SPEAK={}: no such language", wanted));
}

void Shots::BeginRun(const std::string& name) {
  if (!folder.empty()) folder += fmt::format("/run-{:02}-{}", runs + 1, FileName(name));
}

void Shots::OpenScreen() {
  PictureFile::decodesAhead = !folder.empty();
  if (folder.empty()) return;
  RenderDevice::Open(ScreenOptions());
  Screen::KeepShapeOfPhone();  // as the program does
}

void Shots::Take(const std::string& step) {
  Stage::DrawFrame();
  if (folder.empty()) return;
  std::filesystem::create_directories(folder);
  const std::string popup = Sight::CurrentPopup(), within = popup.empty() ? "" : "-in-" + popup;
  const std::string file = fmt::format("{}/{:02}-{}{}.png", folder, smallPictures.size() + 1, FileName(step), within);
  if (!RenderDevice::Current().SavePng(file)) return;
  fmt::print("{}\n", file);
  KeepSmall();
  Frown();
}

std::vector<std::string> Shots::Frowns() {
  std::vector<std::string> found;
  const auto shown = Sight::Shown();
  for (auto* object : shown) FindFrowns(*object, found);
  FindCollisions(shown, found);
  return found;
}

void Shots::Frown() {
  for (const std::string& each : Frowns())
    if (frowns.insert(each).second) fmt::print("  frown: {}\n", each);
}

void Shots::KeepSmall() {
  const int smallHeight = SmallHeight();
  auto pixels = RenderDevice::Current().ReadPixels();
  auto& small = smallPictures.emplace_back(smallWidth * smallHeight * 4);
  const Vector2 size = RenderDevice::Current().Size();
  SDL_Surface* from = SurfaceOf(pixels, static_cast<int>(size.x), static_cast<int>(size.y));
  SDL_Surface* to = SurfaceOf(small, smallWidth, smallHeight);
  SDL_SoftStretchLinear(from, nullptr, to, nullptr);
  SDL_FreeSurface(from);
  SDL_FreeSurface(to);
}

void Shots::WriteSheet() const {
  const int smallHeight = SmallHeight();
  const int count = static_cast<int>(smallPictures.size()), columns = std::min(count, sheetColumns);
  const int width = columns * (smallWidth + sheetGap), height = ((count - 1) / columns + 1) * (smallHeight + sheetGap);
  std::vector<uint8_t> pixels(static_cast<size_t>(width * height * 4), 255);
  for (int i = 0; i < count; i++) {
    const int left = i % columns * (smallWidth + sheetGap), top = i / columns * (smallHeight + sheetGap);
    for (int y = 0; y < smallHeight; y++)
      std::memcpy(&pixels[((top + y) * width + left) * 4], &smallPictures[i][y * smallWidth * 4], smallWidth * 4);
  }
  SDL_Surface* sheet = SurfaceOf(pixels, width, height);
  if (IMG_SavePNG(sheet, (folder + ".png").c_str()) == 0) fmt::print("{}.png has them all\n", folder);
  SDL_FreeSurface(sheet);
}

void Shots::Finish() {
  if (!smallPictures.empty()) WriteSheet();
  if (!folder.empty()) RenderDevice::Close();
}

}  // namespace Play
