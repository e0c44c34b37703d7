// Compiled once for all sources; CMakeLists.txt says which of these headers is for whom. A source still includes what
// it uses.
#include <fmt/core.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <coroutine>
#include <deque>
#include <filesystem>
#include <functional>
#include <list>
#include <map>
#include <memory>
#include <mutex>
#include <numeric>
#include <optional>
#include <ranges>
#include <set>
#include <span>
#include <stdexcept>
#include <string>
#include <thread>
#include <unordered_map>
#include <utility>
#include <variant>
#include <vector>

// Nearly every source would make the code of these anew.
template class std::basic_string<char>;
template class std::vector<int>;
template class std::vector<std::string>;
template class std::function<void()>;
