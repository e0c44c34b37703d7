#pragma once
#include "common/config/LanguageType.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// Components that make a layout follow the player's language without code in its screen.
namespace Quarn {

// Fills the text on its object. After a change of the language it does so when it is next enabled.
class LocalizedText : public Component {
 public:
  AUTHORED(int, LocalizationKey, 0);
  WIRED_SELF(Text, text);

  void TextLocalize();

 protected:
  void OnEnable() override;

 private:
  std::optional<LanguageType> myLanguageType;  // of the words that it shows
};

// Shows the picture of its image as the asset bundles have it for the language.
class LocalizedImage : public Component {
 public:
  WIRED_SELF(Image, image);

  void OnLocalize();

 protected:
  void OnEnable() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  Routine Load(std::string name);
  bool isLocalized = false;
};

// Shows one of several pictures, named in the order of the languages' numbers.
class LocalizedTextImage : public Component {
 public:
  AUTHORED(std::vector<std::string>, localizeImageList);
  AUTHORED(bool, isSetNativeSize, true);
  WIRED_SELF(Image, image);

 protected:
  void OnStart() override;
};

// How large the words of a story are written, which differs by language.
struct TextSizeSetting {
  LanguageType type = LanguageType::Unknown;  // Unknown: all languages without a setting of their own
  std::vector<int> sizeArray{28, 44, 180};
};
bool ReadAuthored(const Json& data, TextSizeSetting& setting);  // {"type": 1, "sizeArray": [28, 44, 180]}

class LanguageTextSetting : public Component {
 public:
  enum eTextType { BASE, BIG, SUPER_BIG };
  AUTHORED(std::vector<TextSizeSetting>, textSizeSettings);

  int GetLanguageTextSize(LanguageType languageType, eTextType textType) const;
  int GetSelectLanguageTextSize(eTextType textType) const;
};

}  // namespace Quarn
