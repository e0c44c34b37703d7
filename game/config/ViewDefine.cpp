#include "game/config/ViewDefine.h"

#include "engine/data/Regex.h"

namespace Varek::Config {

std::vector<std::string> ViewDefine::GetSplitString(std::string_view compareString) {
  static const auto& whiteSpace = *new Regex("\\s+");
  auto words = whiteSpace.Split(compareString);
  std::erase(words, "");
  return words;
}

}  // namespace Varek::Config
