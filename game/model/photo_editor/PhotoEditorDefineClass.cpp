#include "game/model/photo_editor/PhotoEditorDefineClass.h"

#include <fmt/core.h>

#include <algorithm>

#include "game/config/LoadedConfig.h"
#include "game/net/config/QuestSections.h"

namespace Varek::Model::PhotoEditor {

using Define = PhotoEditorDefineClass;
using Stamp = Define::RandomStampPartsClass;

namespace {

using enum PhotoEditorDefineClass::ScaleSetting;

constexpr Define::IdRange limitCharaStampIconList[] = {{3, 4}, {7, 8}, {11, 55}},
                          limitIllustStampIconList[] = {{1, 1}, {6, 15}},
                          limitTextStampIconList[] = {{2, 4}, {6, 10}, {15, 47}}, limitDecoStampIconList[] = {{2, 6}},
                          limitFrameStampIconList[] = {{3, 4}}, limitBackgroundIconList[] = {{19, 20}};

constexpr int Odd(int id) { return id * 2 - 1; }
constexpr int SameForTwo(int id) { return (id - 1) / 2 * 2 + 1; }

constexpr Define::StampKind kinds[] = {
    {{"illust", 19}, {"illust_icon", 19}, limitIllustStampIconList},
    {{"chara", 55}, {"chara_icon", 55}, limitCharaStampIconList},
    {{"txt", 47}, {"txt_icon", 47}, limitTextStampIconList},
    {{"deco", 8}, {"deco_icon", 8}, limitDecoStampIconList},
    {{"base", 2, 1, Odd}, {"base_icon", 2, 1, Odd}, {}},
    {{"frame", 4, 2}, {"frame_icon", 4}, limitFrameStampIconList},
    {{"bg", 20, 1, SameForTwo}, {"bg_icon", 20}, limitBackgroundIconList},
};

constexpr Stamp random_01[] = {{"chara_01", MaxScale, {-18, 20}},       {"illust_02", SecondScale, {-269, -117}},
                               {"illust_02", SecondScale, {254, -176}}, {"illust_02", MinScale, {180, -73}},
                               {"illust_02", MinScale, {-190, -203}},   {"illust_02", MinScale, {230, 264}},
                               {"illust_02", MinScale, {-254, 407}},    {"deco_01", MaxScale, {-24, 463}},
                               {"txt_11", MaxScale, {-11, -129}}};
constexpr Stamp random_02[] = {{"chara_05", MaxScale, {-18, 20}},       {"illust_02", SecondScale, {-269, -117}},
                               {"illust_02", SecondScale, {254, -176}}, {"illust_02", MinScale, {180, -73}},
                               {"illust_02", MinScale, {-190, -203}},   {"illust_02", MinScale, {230, 264}},
                               {"illust_02", MinScale, {-254, 407}},    {"deco_01", MaxScale, {-24, 463}},
                               {"txt_12", MaxScale, {-11, -129}}};
constexpr Stamp random_03[] = {{"chara_09", MaxScale, {-18, 20}},       {"illust_02", SecondScale, {-269, -117}},
                               {"illust_02", SecondScale, {254, -176}}, {"illust_02", MinScale, {180, -73}},
                               {"illust_02", MinScale, {-190, -203}},   {"illust_02", MinScale, {230, 264}},
                               {"illust_02", MinScale, {-254, 407}},    {"deco_01", MaxScale, {-24, 463}},
                               {"txt_13", MaxScale, {-11, -129}}};
constexpr Stamp random_04[] = {{"chara_01", ThirdScale, {-216, -26}, false, -15},
                               {"chara_05", ThirdScale, {226, -11}, true, 15},
                               {"illust_03", SecondScale, {-84, 284}},
                               {"illust_02", SecondScale, {-184, 511}},
                               {"illust_02", MinScale, {-275, 442}},
                               {"illust_02", SecondScale, {174, 445}},
                               {"illust_02", MinScale, {268, 519}},
                               {"txt_01", MaxScale, {-8, 463}}};
constexpr Stamp random_05[] = {{"chara_09", ThirdScale, {-205, -26}, false, -15},
                               {"chara_05", ThirdScale, {216, -11}, true, 15},
                               {"illust_02", SecondScale, {-184, 511}},
                               {"illust_02", MinScale, {-275, 442}},
                               {"illust_02", SecondScale, {174, 445}},
                               {"illust_02", MinScale, {268, 519}},
                               {"deco_08", MaxScale, {-210, 278}},
                               {"txt_01", MaxScale, {-8, 463}}};
constexpr Stamp random_06[] = {{"chara_09", ThirdScale, {217, -15}, true, 15},
                               {"chara_01", ThirdScale, {-209, -15}, false, -15},
                               {"illust_03", SecondScale, {-84, 284}},
                               {"illust_02", SecondScale, {-184, 511}},
                               {"illust_02", MinScale, {-275, 442}},
                               {"illust_02", SecondScale, {174, 445}},
                               {"illust_02", MinScale, {268, 519}},
                               {"deco_08", MaxScale, {212, 295}, true},
                               {"txt_01", MaxScale, {-8, 463}}};
constexpr Stamp random_07[] = {{"chara_01", ThirdScale, {9, 200}},
                               {"chara_09", ThirdScale, {-190, -85}, false, -15},
                               {"chara_05", ThirdScale, {230, -66}, true, 15},
                               {"illust_02", MinScale, {-212, 553}},
                               {"illust_02", MinScale, {-301, 312}},
                               {"illust_02", MinScale, {178, 462}},
                               {"illust_02", MinScale, {320, 200}},
                               {"deco_01", ThirdScale, {-115, 241}, false, -15},
                               {"deco_01", ThirdScale, {133, 284}, true, 30},
                               {"deco_01", ThirdScale, {5, 560}}};
constexpr Stamp scenario07_random_01[] = {
    {"txt_05", ThirdScale, {210, 545}, false, 15},    {"txt_05", MaxScale, {-234, 437}, false, -15},
    {"illust_03", MinScale, {-138, 105}, false, -30}, {"illust_03", MinScale, {103, 280}, false, 120},
    {"txt_05", SecondScale, {102, -17}, false, 15},   {"txt_05", MaxScale, {-122, -179}, false, -15}};
constexpr Stamp scenario07_random_02[] = {{"txt_11", ThirdScale, {131, 574}},
                                          {"txt_13", ThirdScale, {210, -175}},
                                          {"txt_12", ThirdScale, {-227, -139}},
                                          {"txt_14", ThirdScale, {-9, 24}},
                                          {"illust_03", MinScale, {-119, 107}, false, -30},
                                          {"illust_03", MinScale, {98, 277}, false, 120},
                                          {"illust_04", ThirdScale, {263, 283}},
                                          {"illust_04", ThirdScale, {-265, 380}, true}};
constexpr Stamp scenario07_random_03[] = {{"illust_03", MinScale, {-119, 107}, false, -30},
                                          {"illust_03", MinScale, {98, 277}, false, 120},
                                          {"deco_01", SecondScale, {-239, 269}},
                                          {"deco_01", SecondScale, {215, 198}, true},
                                          {"deco_01", SecondScale, {58, 476}, true, 15},
                                          {"illust_02", MinScale, {-289, 370}},
                                          {"illust_02", MinScale, {190, 568}},
                                          {"illust_02", MinScale, {292, 333}}};

constexpr Define::RandomLayout random[] = {{random_01},    {random_02},    {random_03}, {random_04, 2},
                                           {random_05, 2}, {random_06, 2}, {random_07}},
                               scenario07Random[] = {
                                   {scenario07_random_01}, {scenario07_random_02}, {scenario07_random_03}};

}  // namespace

std::string StampPictures::operator[](int id) const {
  return id < first || id > count ? std::string() : fmt::format("{}_{:02}", prefix, numberOf ? numberOf(id) : id);
}

bool PhotoEditorDefineClass::StampKind::IsLimited(int id) const {
  return std::ranges::any_of(limits, [id](const IdRange& range) { return range.first <= id && id <= range.last; });
}

const Define::StampKind& PhotoEditorDefineClass::KindOf(EditType type) { return kinds[static_cast<int>(type)]; }
std::span<const Define::RandomLayout> PhotoEditorDefineClass::randomLayouts() { return random; }
std::span<const Define::RandomLayout> PhotoEditorDefineClass::scenario07RandomLayouts() { return scenario07Random; }

bool PhotoEditorDefineClass::canMovePhotoEditScene(int stageMstId) {
  const auto& photo = LoadedConfig::Get<PhotoEventConfig>();
  return stageMstId == photo.photoEventSceneTypeScenario4th || stageMstId == photo.photoEventSceneTypeScenario5th ||
         stageMstId == photo.photoEventSceneTypeScenario7th;
}

}  // namespace Varek::Model::PhotoEditor
