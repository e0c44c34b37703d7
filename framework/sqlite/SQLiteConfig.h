#pragma once

namespace Korvo {

// The flags with which database files are opened, as SQLite defines them; bound in the container.
struct ISQLiteConfig {
  virtual ~ISQLiteConfig() = default;
  virtual int OpenFlagsForRead() const = 0;
  virtual int OpenFlagsForReadWrite() const = 0;
};

struct SQLiteConfigDefault : ISQLiteConfig {
  int OpenFlagsForRead() const override { return 0x30001; }
  int OpenFlagsForReadWrite() const override { return 0x30006; }
};

}  // namespace Korvo
