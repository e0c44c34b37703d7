/*
 * Writes a material's name, and its count over its maximum, each into a single text, turning away
 * an empty name and a negative count.
 */
#include "game/view/card/material/MaterialTextParts.h"

#include "engine/core/Log.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Card {

void MaterialItemName::SetMaterialItemNameValueView(const std::string& itemNameValueString) {
  if (itemNameValueString.empty()) return Log::Error("{}", noSuchValue);
  itemNameValueText->SetText(itemNameValueString);
}

void MaterialCountValue::SetMaterialCountValueView(int materialCountValueNum, int materialCountmaxNum) {
  if (materialCountValueNum < 0) return Log::Error("強化素材数値が存在しない");
  // Zero is a count like any other: 0 of 5 reads "0/5".
  materialCountValueText->SetText(ToStringExtand::ToStringWithComma(materialCountValueNum) + "/" +
                                  ToStringExtand::ToStringWithComma(materialCountmaxNum));
}

}  // namespace Varek::View::Card
