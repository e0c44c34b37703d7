/*
 * Stores typed settings as preference texts, one per record type under its full name, and reads
 * them back as text for the header's templates to deserialize. Both setters end in Store, which
 * serializes a record through its run-time description. An empty text stands for nothing stored,
 * so Delete writes one instead of removing the key.
 */
#include "common/data/Kvs.h"

#include "common/config/ScriptText.h"
#include "common/data/FindRecords.h"
#include "common/data/StoredValueBase.h"
#include "engine/data/Bytes.h"
#include "engine/data/Format.h"
#include "engine/device/Preferences.h"

namespace LuskoCommon {

// The first clients had an encoding of their own, which begins with a 1. What they stored counts as absent.
std::string Kvs::Read(const RecordType& type) {
  // Four Base64 characters give the first three bytes, enough to see the marker; the present
  // encoding begins with the byte 0.
  const std::string text = Preferences::GetText(type.FullName());
  return FromBase64(text.substr(0, 4)).value_or("").starts_with('\1') ? "" : text;
}

void Kvs::Delete(const RecordType& type) { Preferences::SetText(type.FullName(), ""); }

static void Store(const void* value, const RecordType& type) {
  Preferences::SetText(type.FullName(), SerializeUtil::Write(value, type));
}

void Kvs::Set(const void* value, const ValueType& type) {
  if (type.kind == Kind::Optional) {
    const Elements held = type.Held(const_cast<void*>(value));
    if (held.count == 0) throw std::invalid_argument(LocalizeScript("オブジェクトがないよ。"));
    return Set(held.first, *type.element);
  }
  if (type.kind != Kind::Record || !type.record->DerivesFrom(RecordTypeOf<StoredValueBase>()))
    throw std::invalid_argument(
        Format(LocalizeScript("{0}はPrefBaseを継承していません"), type.record ? type.record->FullName() : "?"));
  Store(value, *type.record);
}

void Kvs::SetAll(const void* data, const ValueType& type) {
  FindRecords(data, type, RecordTypeOf<StoredValueBase>(),
              [](const RecordType& found, const void* first, size_t count) {
                // The element type is known only at run time, so found.size is the stride.
                for (size_t i = 0; i < count; ++i) Store(static_cast<const char*>(first) + i * found.size, found);
              });
}

}  // namespace LuskoCommon
