#pragma once

namespace Varek::Controller::GveOutBattle {

struct GveTopInitialData {
  enum class FromScene { none, mypage, questMenu };
  FromScene fromScene{};
};

}  // namespace Varek::Controller::GveOutBattle

namespace Varek {
using Controller::GveOutBattle::GveTopInitialData;
}  // namespace Varek
