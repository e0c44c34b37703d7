#include "partner/PluginObjectBase.h"

#include "engine/data/Text.h"

namespace HolvetGameLib {

PluginObjectBase::PluginObjectBase(Json data) : mJsonData(std::move(data)) {
  if (!mJsonData.IsObject()) throw std::invalid_argument("The partner's answer holds no object");
}

int PluginObjectBase::readAsInt(std::string_view key) const {
  const Json& value = mJsonData[key];
  return value.IsText() ? ParseInt(value.Text()).value_or(0) : value.Int();
}

double PluginObjectBase::readAsDouble(std::string_view key) const {
  const Json& value = mJsonData[key];
  return value.IsText() ? ParseDouble(value.Text()).value_or(0) : value.Double();
}

bool PluginObjectBase::requireBool(std::string_view key) const {
  if (mJsonData[key].GetType() != Json::Type::Bool)
    throw std::invalid_argument("The partner's answer lacks " + std::string(key));
  return readAsBool(key);
}

}  // namespace HolvetGameLib
