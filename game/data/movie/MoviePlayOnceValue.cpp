#include "game/data/movie/MoviePlayOnceValue.h"

namespace Varek::Data::Movie {

namespace {

// The hour is that of a clock with twelve: what is stored has always been so.
std::string KeyOf(const std::string& resourceName, DateTime startTime) {
  return resourceName + startTime.ToString("yyyyMMddhhmmss");
}

}  // namespace

bool MoviePlayOnceValue::IsPlaied(const std::string& resourceName, DateTime startTime) {
  const auto played = GetValue<MoviePlayOnceValue>().playOnceMovieDic;
  const auto found = played.find(KeyOf(resourceName, startTime));
  return found != played.end() && found->second;
}

void MoviePlayOnceValue::SetToPlaied(const std::string& resourceName, DateTime startTime) {
  auto value = GetValue<MoviePlayOnceValue>();
  value.playOnceMovieDic[KeyOf(resourceName, startTime)] = true;
  SetValue(value);
}

}  // namespace Varek::Data::Movie
