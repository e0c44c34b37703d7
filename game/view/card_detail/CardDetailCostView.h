/*
 * Shows a card's cost as one text, a label from TextKey, a colon and the number, so 12 ends in
 * ":12".
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/data/Format.h"
#include "engine/ui/Text.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::CardDetail {

class CardDetailCostView : public Component {
 public:
  void SetUI(int cost) { costText->SetText(Format("{0}:{1}", TextKey{50544}(), cost)); }

 private:
  WIRED(Text, costText);
};

}  // namespace Varek::View::CardDetail
