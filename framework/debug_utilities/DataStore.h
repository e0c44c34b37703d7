#pragma once
#include <any>
#include <map>

#include "framework/common/SceneSingleton.h"

namespace Korvo {

// Hands any objects from one screen to another, by a key or by their class.
class IDataStore {
 public:
  using Table = std::map<std::string, std::any, std::less<>>;

  virtual ~IDataStore() = default;
  virtual void Set(const std::string& key, std::any value) = 0;
  virtual std::any Get(std::string_view key) const = 0;  // empty when there is none
  virtual void Delete(std::string_view key) = 0;
  virtual bool HasKey(std::string_view key) const = 0;
  virtual void Clear() = 0;
  virtual int Count() const = 0;
  virtual Table& GetDB() = 0;

  template <class T>
  std::optional<T> GetModel() const {
    return GetModel<T>(TypeName<T>());
  }
  // Throws std::bad_any_cast when something else stands under the key.
  template <class T>
  std::optional<T> GetModel(std::string_view key) const {
    const std::any value = Get(key);
    return value.has_value() ? std::optional<T>(std::any_cast<T>(value)) : std::nullopt;
  }
  template <class T>
  void SetModel(const T& value) {
    Set(std::string(TypeName<T>()), value);
  }
  template <class T>
  void SetModel(const std::string& key, const T& value) {
    Set(key, value);
  }
  template <class T>
  void DeleteModel() {
    Delete(TypeName<T>());
  }
};

// All of these share one table, which lasts as long as the process.
class DataStore : public SceneSingleton<DataStore>, public IDataStore {
 public:
  void Set(const std::string& key, std::any value) override { DB()[key] = std::move(value); }
  std::any Get(std::string_view key) const override {
    const auto found = DB().find(key);
    return found == DB().end() ? std::any() : found->second;
  }
  void Delete(std::string_view key) override {
    if (const auto found = DB().find(key); found != DB().end()) DB().erase(found);
  }
  bool HasKey(std::string_view key) const override { return DB().contains(key); }
  void Clear() override { DB().clear(); }
  int Count() const override { return static_cast<int>(DB().size()); }
  Table& GetDB() override { return DB(); }

 private:
  static Table& DB() {
    static Table& table = *new Table;
    return table;
  }
};

}  // namespace Korvo
