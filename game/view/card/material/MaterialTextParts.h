#pragma once
#include "game/view/card/CardTileParts.h"

// A value that one of these can't show is logged, and changes nothing.
namespace Varek::View::Card {

class MaterialItemName : public Component {
 public:
  void SetMaterialItemNameValueView(const std::string& itemNameValueString);

 private:
  WIRED(Text, itemNameValueText);
};

class MaterialCountValue : public Component {
 public:
  void SetMaterialCountValueView(int materialCountValueNum, int materialCountmaxNum);

 private:
  WIRED(Text, materialCountValueText);
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::MaterialCountValue;
using View::Card::MaterialItemName;
}  // namespace Varek
