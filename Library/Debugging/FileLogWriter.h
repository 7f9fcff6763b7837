#pragma once

#include "Library/Debugging/LogWriter.h"

#include <fstream>
#include <mutex>

namespace Zentik
{
/// Writes log lines to a file. For developers: the game never adds it to its logger.
class FileLogWriter : public LogWriter
{
public:
    ~FileLogWriter() override;

    /// The mode is a set of stream flags, to which writing is added. False when the file can't be opened.
    /// Each line reaches the file at once, whatever the last argument.
    virtual bool init(const char* path, unsigned openMode, bool flushEveryLine);
    void close();
    void flush() override;

protected:
    void internalWriteLog(const char* text) override;

private:
    std::mutex m_lock;
    std::ofstream m_file;
};
}
