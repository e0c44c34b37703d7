#pragma once
#include <span>
#include <string>

#include "engine/core/Geometry.h"
#include "game/Varek.h"

namespace Varek::Model::PhotoEditor {

// Names such as "chara_07", by ids that begin at 1. Without a picture: empty.
struct StampPictures {
  const char* prefix;
  int count;
  int first = 1;                      // ids before it have no picture
  int (*numberOf)(int id) = nullptr;  // in the name; none: the id

  std::string operator[](int id) const;
};

// The fixed tables of the photo editor: what can be put on a photo, by its ids, which begin at 1.
struct PhotoEditorDefineClass {
  enum class EditType { Illust, Character, Text, Deco, InputText, Frame, Background };
  enum class EditMode { Delete, Inverse, Backmost, Frontmost, Rotate, ScaleDown, ScaleUp };
  enum class ScaleSetting { MinScale, SecondScale, ThirdScale, MaxScale };

  static constexpr const char *materialAssetbundleName = "material", *menuIconAssetbundleName = "menuicon",
                              *scenario5thPartsName = "scenario_05", *scenario7thPartsName = "scenario_07",
                              *norogoBackgroundName = "norogo_bg";
  static constexpr float rotateDegree = -15, scaleDegree[] = {0.4f, 0.6f, 0.8f, 1}, frameScaleDegree = 0.05f;
  static constexpr int maxStampPartsNum = 100;
  // Where the photo lies while it poses for the screenshot, and while it is edited.
  static constexpr float editModePhotoPosY = 20, screenshotModePhotoPosY = 165.3f;
  static constexpr float inputFieldStampInitPosY = 350, inputFieldPartsType1TextPosY = 15;

  struct IdRange {
    int first, last;
  };
  // A page of the palette.
  struct StampKind {
    StampPictures pictures, icons;
    std::span<const IdRange> limits;  // only for the free photo

    bool IsLimited(int id) const;
  };
  static const StampKind& KindOf(EditType type);
  static constexpr StampPictures maskDic{"mask", 4, 2};  // by the ids of the frames
  static std::string inputTextDic(int id) { return KindOf(EditType::InputText).pictures[id]; }

  struct RandomStampPartsClass {
    const char* resourceName;
    ScaleSetting scaleSetting{};
    Vector2 position;  // from the middle of the screen
    bool isInverse{};
    float rotate{};  // degrees, counter-clockwise
  };
  struct RandomLayout {
    std::span<const RandomStampPartsClass> stamps;
    int frame = 1;
  };
  static std::span<const RandomLayout> randomLayouts(), scenario07RandomLayouts();

  // Whether a won battle on that stage leads into the editor, and the editor to the battle's result.
  static bool canMovePhotoEditScene(int stageMstId);
};

}  // namespace Varek::Model::PhotoEditor

namespace Varek {
using Model::PhotoEditor::PhotoEditorDefineClass;
}  // namespace Varek
