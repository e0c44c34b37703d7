#pragma once
#include <map>
#include <stdexcept>
#include <string>

namespace Standin {

// Base of what features register under the path that clients call. The objects are static ones of their source files.
template <class T>
class ByPath {
 public:
  static const T* Find(const std::string& path) {
    const auto found = All().find(path);
    return found == All().end() ? nullptr : found->second;
  }
  static const std::map<std::string, const T*>& All() { return Registered(); }

  ByPath(const ByPath&) = delete;
  ByPath& operator=(const ByPath&) = delete;

 protected:
  explicit ByPath(const std::string& path) {
    if (!Registered().emplace(path, static_cast<const T*>(this)).second)
      throw std::logic_error("Registered twice: " + path);
  }

 private:
  static std::map<std::string, const T*>& Registered() {
    static auto& all = *new std::map<std::string, const T*>;
    return all;
  }
};

}  // namespace Standin
