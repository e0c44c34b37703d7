/*
 * Cuts a square out of a captured screen and reads four answers from its colours. ReadFace takes
 * one pixel near each corner, mixes its colour code with the player's id and scales the result to
 * a number or a place in a word list. Nothing is random or remembered, so the same id and picture
 * lead to the same places.
 */
#include "game/model/face_divination/FacePicture.h"

#include <fmt/format.h>

#include <algorithm>
#include <span>

#include "game/global/language/LocalizationManager.h"

namespace Varek::Model::FaceDivination {
namespace {

constexpr float canvasDefaultWidth = 750, canvasDefaultHeight = 1334;
constexpr int colorRange = 0xFFFFFF;

// A number tells apart those whose wording means something else on another screen.
struct Word {
  const char* text;
  int key = 0;

  std::string Localized() const {
    return key ? LocalizationManager::Localize(key, text) : LocalizationManager::LocalizeScript(text);
  }
};

// The place of a word decides who gets it: adding, removing or moving one in these lists changes
// the answers for faces already read.
constexpr Word answer1List[] = {
    {"暴力"},         {"虚妄"}, {"正義"}, {"依存"}, {"束縛"}, {"被虐"}, {"悲哀"}, {"睡眠"}, {"卑劣"},
    {"承認", 944001}, {"顕示"}, {"保身"}, {"防衛"}, {"反発"}, {"支配"}, {"自立"}, {"対立"}, {"拒絶"},
    {"逃避"},         {"怠惰"}, {"暴食"}, {"食欲"}, {"性欲"}, {"愛情"}, {"美男"}, {"美女"}, {"金", 944002},
    {"権力"},         {"名誉"}, {"物欲"}, {"快楽"}, {"堕落"}, {"ドM"},  {"ドS"},  {"探究"}, {"老害"}};
constexpr Word answer2List[] = {
    {"シーズー"}, {"シャー・ペイ"}, {"キンシコウ"}, {"マンドリル"}, {"ホルスタイン"}, {"サラブレッド"},
    {"ウミウシ"}, {"イヌ"},         {"ネコ"},       {"ウマ"},       {"ウシ"},         {"ロバ"},
    {"サル"},     {"サカナ"},       {"ナマズ"},     {"ウサギ"},     {"カピバラ"},     {"コアラ"},
    {"ゴリラ"},   {"ネズミ"},       {"ラクダ"},     {"鳥"},         {"ヤギ"},         {"カマキリ"},
    {"カエル"},   {"ナマケモノ"},   {"オウム"},     {"フクロウ"},   {"ペリカン"},     {"アリ"},
    {"バッタ"},   {"トンボ"},       {"電卓"},       {"コンセント"}, {"特にイナイ"},   {"水道の蛇口"},
    {"ヴァレク"}, {"スノウ"},       {"カシミール"}, {"オリエル"},   {"ウェンナ"},     {"セーブル"},
    {"エレノア"}, {"ティブ"},       {"マレン"},     {"ゼラヴァ"}};
constexpr Word answer3List[] = {{"最後の灯"},   {"ヴァレクの長い夜"}, {"時計職人の娘"}, {"鐘楼の兄妹"}, {"眠れる砦"},
                                {"赤い渡し守"}, {"月の物語"},         {"木彫りの旅人"}, {"北の灯台守"}, {"三匹の狼"}};

// In 32 bits, as the ids of players may fill them.
int Mixed(uint32_t userId, int colorCode) {
  // The sum wraps around and may turn negative as an int, and % keeps the sign. Id 4294967295 with
  // colour 0 gives -1, which becomes 16777214, so the result is always from 0 to colorRange - 1.
  const int rest = static_cast<int>(userId + static_cast<uint32_t>(colorCode)) % colorRange;
  return rest < 0 ? rest + colorRange : rest;
}

std::string Choose(std::span<const Word> words, int mixed) {
  const int last = static_cast<int>(words.size()) - 1;
  // The division leaves a remainder, so the highest values would run past the end. With ten words
  // each has 1677721 values, and 16777214 gives 10, which is held at 9.
  return words[std::min(mixed / (colorRange / (last + 1)), last)].Localized();
}

}  // namespace

FacePicture FacePicture::CutOut(const std::vector<uint8_t>& screen, Vector2 screenSize, const Rect& shown,
                                float footerHeight) {
  const float canvasHeight = shown.height / shown.width * canvasDefaultWidth;
  // Half of what the canvas has beyond the default height lies below. An area of 1080 x 2340 makes
  // a canvas of 1625 units, so a footer of 100 ends at 100 + 145.5 = 245.5.
  const float bottom = footerHeight + (canvasHeight - canvasDefaultHeight) / 2;
  const int side = static_cast<int>(shown.width);
  FacePicture picture{side, side, std::vector<uint8_t>(static_cast<size_t>(side) * side * 4)};

  const int width = static_cast<int>(screenSize.x), height = static_cast<int>(screenSize.y);
  if (screen.size() < static_cast<size_t>(width) * height * 4) return picture;  // a device that draws nothing
  const int left = static_cast<int>(shown.x), columns = std::min(side, width - left);
  // The area is measured from the lower edge but the rows run from the top, hence the subtraction.
  // In the example above, with y 0 on a screen of the same size, 245.5 units are 353 pixels, and
  // top is 2340 - 353 - 1080 = 907.
  const int top = height - static_cast<int>(shown.y + bottom * shown.height / canvasHeight) - side;
  // Skips rows outside the screen: with top at -20, copying begins at row 20 of the picture.
  for (int y = std::max(0, -top); y < std::min(side, height - top); y++)
    std::copy_n(&screen[(static_cast<size_t>(top + y) * width + left) * 4], columns * 4,
                &picture.rgba[static_cast<size_t>(y) * side * 4]);
  return picture;
}

int FacePicture::ColorCodeAt(int x, int y) const {
  if (rgba.empty()) return 0;
  // Points outside are moved to the nearest edge. The rows are stored from the top, so y 0 is the
  // last one.
  const int column = std::clamp(x, 0, width - 1), row = height - 1 - std::clamp(y, 0, height - 1);
  const uint8_t* pixel = &rgba[(static_cast<size_t>(row) * width + column) * 4];
  // The parts are not padded to two digits: 255, 5 and 16 give ff510, not ff0510. Padding them
  // would change the answers.
  return std::stoi(fmt::format("{:x}{:x}{:x}", pixel[0], pixel[1], pixel[2]), nullptr, 16);
}

std::vector<std::string> ReadFace(uint32_t userId, const FacePicture& picture) {
  constexpr int best = 100;
  const int quarter = picture.width / 4, right = picture.width - quarter, upper = picture.height - quarter;
  const auto mixed = [&](int x, int y) { return Mixed(userId, picture.ColorCodeAt(x, y)); };
  // The four points are lower left, lower right, upper left and upper right, in the order of the
  // answers. One step of the number is 167772 values, so 100 comes up only from 16777200 on.
  return {std::to_string(mixed(quarter, quarter) / (colorRange / best)), Choose(answer1List, mixed(right, quarter)),
          Choose(answer2List, mixed(quarter, upper)), Choose(answer3List, mixed(right, upper))};
}

}  // namespace Varek::Model::FaceDivination
