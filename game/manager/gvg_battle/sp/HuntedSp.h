#pragma once
#include <algorithm>

namespace Varek::Manager::GvgBattle {

// The SP that a hunt has gained and the server hasn't booked yet. Each is reported once; what the server refuses goes
// with the next report.
//
//   screen.OnEndSpRecovery(sp.Report());
//   sp.Settle(reported);    // booked: it is among the member's own from now on
//   sp.TakeBack(reported);  // refused
class HuntedSp {
 public:
  int Value() const { return value; }
  void Add(int gain) { value += gain; }
  int Report() {
    const int fresh = value - onItsWay;
    onItsWay = value;
    return fresh;
  }
  void Settle(int reported) {
    value = std::max(value - reported, 0);
    TakeBack(reported);
  }
  void TakeBack(int reported) { onItsWay = std::clamp(onItsWay - reported, 0, value); }

 private:
  int value{}, onItsWay{};
};

}  // namespace Varek::Manager::GvgBattle
