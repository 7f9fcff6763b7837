/*
 * Writes lines to a file stream, with one lock around each use of it. Without an open file,
 * writing and flushing do nothing.
 */
#include "Library/Debugging/FileLogWriter.h"

namespace Zentik
{
FileLogWriter::~FileLogWriter()
{
    close();
}

bool FileLogWriter::init(const char* path, unsigned openMode, bool)
{
    // close() takes the same lock, which is not recursive, so it must return before init() locks.
    close();
    const std::scoped_lock lock(m_lock);
    m_file.open(path ? path : "", static_cast<std::ios_base::openmode>(openMode) | std::ios_base::out);
    return m_file.is_open();
}

void FileLogWriter::close()
{
    const std::scoped_lock lock(m_lock);
    if (m_file.is_open())
        m_file.close();
}

void FileLogWriter::flush()
{
    const std::scoped_lock lock(m_lock);
    if (m_file.is_open())
        m_file.flush();
}

void FileLogWriter::internalWriteLog(const char* text)
{
    const std::scoped_lock lock(m_lock);
    if (m_file.is_open())
        m_file << text << std::endl;
}
}
