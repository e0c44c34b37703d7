#pragma once

namespace Engine {

// Steps of one length, however long the frames are: for what would otherwise follow the frame rate.
//
//   for (int n = steps.Take(Time::Delta()); n > 0; n--) trail.push_back(place);
class FixedSteps {
 public:
  static constexpr double length = 0.02;

  // How many have gone by with these seconds. What is left over counts for the next call.
  int Take(double seconds) {
    rest += seconds;
    const int count = static_cast<int>(rest / length);
    rest -= count * length;
    return count;
  }

 private:
  double rest = 0;
};

}  // namespace Engine
