#pragma once
#include <stdexcept>
#include <vector>

#include "engine/data/Json.h"
#include "partner/HolvetGameLib.h"

namespace HolvetGameLib {

// What the partner's services answer. The object is kept as it came, as some are sent back whole; a class for one kind
// of answer is a name for each value that is read:
//
//   struct Xuid : PluginObjectBase {
//     using PluginObjectBase::PluginObjectBase;
//     std::string getXuid() const { return readAsString("x_uid"); }
//   };
class PluginObjectBase {
 public:
  PluginObjectBase() : mJsonData(Json::Object()) {}
  explicit PluginObjectBase(Json data);  // throws std::invalid_argument for anything but an object

  const Json& getJson() const { return mJsonData; }
  std::string toJsonString() const { return mJsonData.Write(); }
  // Throws std::invalid_argument for an element of which no T can be made.
  template <class T>
  std::vector<T> readList(std::string_view key) const {
    std::vector<T> list;
    for (const Json& item : mJsonData[key].Items()) list.emplace_back(item);
    return list;
  }

 protected:
  // Numbers may come as decimal texts. What is missing or of another kind reads as 0 or as the empty text.
  int readAsInt(std::string_view key) const;
  double readAsDouble(std::string_view key) const;
  const std::string& readAsString(std::string_view key) const { return mJsonData[key].Text(); }
  bool readAsBool(std::string_view key) const { return mJsonData[key].Bool(); }
  // For what an answer can't be without: throws std::invalid_argument.
  bool requireBool(std::string_view key) const;

  Json mJsonData;
};

// One page of a list that is too long to be sent whole.
class HistoryPage : public PluginObjectBase {
 public:
  explicit HistoryPage(Json data) : PluginObjectBase(std::move(data)), mHasNext(requireBool("has_next")) {}
  int getOffset() const { return readAsInt("offset"); }
  int getLimit() const { return readAsInt("limit"); }
  bool hasMore() const { return mHasNext; }

 private:
  bool mHasNext;
};

}  // namespace HolvetGameLib
