/*
 * Shows one bonus as three texts, written exactly as Init receives them, so the caller must join,
 * format and localize them beforehand.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::MyPage {

// What a login bonus is, and gives.
class DescriptionPartsView : public Component {
 public:
  void Init(const std::string& title, const std::string& reward, const std::string& span) {
    titleText->SetText(title);
    rewardText->SetText(reward);
    spanText->SetText(span);
  }

 private:
  WIRED(Text, titleText);
  WIRED(Text, rewardText);
  WIRED(Text, spanText);
};

}  // namespace Varek::View::MyPage
