#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Movie {

// Movies that are played at one visit only, by name and beginning. One that comes back later is played again.
struct MoviePlayOnceValue : StoredValueBase {
  std::map<std::string, bool> playOnceMovieDic;

  static bool IsPlaied(const std::string& resourceName, DateTime startTime);
  static void SetToPlaied(const std::string& resourceName, DateTime startTime);

  RECORD(MoviePlayOnceValue, playOnceMovieDic)
};

}  // namespace Varek::Data::Movie

namespace Varek {
using Data::Movie::MoviePlayOnceValue;
}  // namespace Varek
