/*
 * Writes values into a byte buffer and reads them back in the same order, with m_cursor as the
 * place of the next read. Texts have a 16-bit length before them and blocks a 32-bit one. When too
 * few bytes are left, PopBack throws, while Load for texts and blocks answers false.
 */
#include "engine-additions/MSBufWrapper.h"

#include "Engine/Platform/Log.h"
#include "engine-additions/MSSerialize.h"

#include <algorithm>
#include <cstring>
#include <limits>

namespace
{
constexpr size_t worthDropping = 16384; ///< bytes
}

void MSBufWrapper::Clear()
{
    m_octets->Clear();
    m_cursor = m_savedCursor = 0;
}

void MSBufWrapper::Replace(const void* bytes, size_t count)
{
    m_octets->Replace(bytes, count);
    m_cursor = m_savedCursor = 0;
}

void MSBufWrapper::Swap(MSBufWrapper& other)
{
    // Both cursors are places in the bytes and go along with them.
    m_octets->Swap(*other.m_octets);
    std::swap(m_cursor, other.m_cursor);
    std::swap(m_savedCursor, other.m_savedCursor);
}

void MSBufWrapper::Swap(MSOctets& octets)
{
    m_octets->Swap(octets);
    m_cursor = 0;
}

bool MSBufWrapper::IsOverflow(size_t count) const
{
    // IsEnd is asked first so that the unsigned subtraction doesn't wrap when nothing is left.
    if (count <= (IsEnd() ? 0 : Size() - m_cursor))
        return false;
    engine::logLine(engine::LogLevel::Debug, "Serialize", "Buffer overflow");
    return true;
}

void MSBufWrapper::Skip(size_t count)
{
    // Stops at the end instead of failing when count is larger than the rest.
    m_cursor += std::min(count, IsEnd() ? 0 : Size() - m_cursor);
}

void MSBufWrapper::TransCommit()
{
    // Erasing moves the unread rest to the front, so up to 16384 read bytes are kept until it
    // pays.
    if (m_cursor <= worthDropping)
        return;
    m_octets->Erase(0, m_cursor);
    engine::logLine(engine::LogLevel::Debug, "Serialize", "TransCommit mOctets.Data().Size()=%zu, mCursor=%zu", Size(),
                    m_cursor);
    m_cursor = 0;
}

void MSBufWrapper::PopBack(void* into, size_t count)
{
    if (IsOverflow(count))
        throw Exception();
    std::memcpy(into, Data() + m_cursor, count);
    m_cursor += count;
}

MSBufWrapper& MSBufWrapper::operator<<(const std::string& text)
{
    // Tested before anything is written: 65535 bytes are the most that the length can tell.
    if (text.size() > std::numeric_limits<uint16_t>::max())
        throw Exception();
    Push(static_cast<uint16_t>(text.size()));
    PushBack(text.data(), text.size());
    return *this;
}

MSBufWrapper& MSBufWrapper::operator<<(const MSOctets& block)
{
    const MSOctets copy = block; // it may be this very buffer
    Push(static_cast<uint32_t>(copy.Size()));
    PushBack(copy.Data(), copy.Size());
    return *this;
}

MSBufWrapper& MSBufWrapper::operator<<(const MSSerialize& record)
{
    return record.Save(*this);
}

bool MSBufWrapper::Load(std::string& text)
{
    uint16_t length = 0;
    // The length is checked against the bytes left before any are copied, so a failure leaves the
    // text as it was.
    if (!Load(length) || IsOverflow(length))
        return false;
    text.assign(Data() + m_cursor, length);
    m_cursor += length;
    return true;
}

bool MSBufWrapper::Load(MSOctets& block)
{
    uint32_t length = 0;
    if (!Load(length) || IsOverflow(length))
        return false;
    block.Replace(Data() + m_cursor, length);
    m_cursor += length;
    return true;
}

bool MSBufWrapper::Load(MSBufWrapper& block)
{
    if (!Load(*block.m_octets))
        return false;
    // The bytes are new, so reading the inner buffer starts at its first one.
    block.m_cursor = block.m_savedCursor = 0;
    return true;
}

bool MSBufWrapper::Load(MSSerialize& record)
{
    return record.Load(*this);
}

MSBufWrapper& MSBufWrapper::operator>>(MSSerialize& record)
{
    return record.LoadStream(*this);
}
