#pragma once

#include "engine-additions/MSOctets.h"

#include <bit>
#include <concepts>
#include <cstdint>
#include <string>
#include <utility>

class MSSerialize;

/// Writes values to the end of a byte buffer and reads them back from a cursor. Values have fixed widths, lowest byte
/// first, and nothing between them: a reader knows what comes next.
///
/// Texts take a length of 2 bytes, blocks one of 4. Containers are written and read with MSSTLContainer.h.
class MSBufWrapper
{
public:
    /// Thrown by `>>` when the bytes end too soon, and for a text that is too long to be written.
    struct Exception
    {
    };

    /// The buffer is not owned.
    explicit MSBufWrapper(MSOctets& octets) : m_octets(&octets) {}
    virtual ~MSBufWrapper() = default;
    void SetOctets(MSOctets& octets) { m_octets = &octets; }

    const char* Data() const { return m_octets->Data(); }
    const char* Begin() const { return m_octets->Begin(); }
    const char* End() const { return m_octets->End(); }
    size_t Size() const { return m_octets->Size(); }
    bool Empty() const { return m_octets->Empty(); }
    void Reserve(size_t capacity) { m_octets->Reserve(capacity); }
    void Clear();
    void Replace(const void* bytes, size_t count);
    void Swap(MSBufWrapper& other);
    void Swap(MSOctets& octets);

    // The cursor

    size_t CurrPos() const { return m_cursor; }
    bool IsEnd() const { return m_cursor >= Size(); }
    /// Fewer than so many bytes are left, which gives a log line.
    bool IsOverflow(size_t count) const;
    void Skip(size_t count);
    /// Remembers the cursor, and brings it back.
    void TransBegin() { m_savedCursor = m_cursor; }
    void TransRollBack() { m_cursor = m_savedCursor; }
    /// Drops what was read, once that is worth it.
    void TransCommit();

    // Bytes

    void PushBack(const void* bytes, size_t count) { m_octets->PushBack(bytes, count); }
    void PopBack(void* into, size_t count);

    // Writing

    template <class T>
    requires std::is_arithmetic_v<T> MSBufWrapper& operator<<(T value) { return Push(value); }
    MSBufWrapper& operator<<(const std::string& text);
    MSBufWrapper& operator<<(const char* text) { return *this << std::string(text); }
    MSBufWrapper& operator<<(const MSOctets& block);
    MSBufWrapper& operator<<(const MSBufWrapper& block) { return *this << *block.m_octets; }
    MSBufWrapper& operator<<(const MSSerialize& record);
    MSBufWrapper& operator<<(const MSSerialize* record) { return *this << *record; }
    template <class A, class B> MSBufWrapper& operator<<(const std::pair<A, B>& pair)
    {
        return *this << pair.first << pair.second;
    }

    // Reading: false, and no exception, when the bytes end too soon

    template <class T>
    requires std::is_arithmetic_v<T>
    bool Load(T& value)
    {
        if (IsOverflow(sizeof(T)))
            return false;
        value = Pop<T>();
        return true;
    }
    bool Load(std::string& text);
    bool Load(MSOctets& block);
    bool Load(MSBufWrapper& block);
    bool Load(MSSerialize& record);
    bool Load(MSSerialize* record) { return Load(*record); }
    template <class A, class B> bool Load(std::pair<A, B>& pair) { return Load(pair.first) && Load(pair.second); }

    // Reading with exceptions

    template <class T>
    requires std::is_arithmetic_v<T> MSBufWrapper& operator>>(T& value)
    {
        value = Pop<T>();
        return *this;
    }
    MSBufWrapper& operator>>(std::string& text) { return orThrow(Load(text)); }
    MSBufWrapper& operator>>(MSOctets& block) { return orThrow(Load(block)); }
    MSBufWrapper& operator>>(MSBufWrapper& block) { return orThrow(Load(block)); }
    MSBufWrapper& operator>>(MSSerialize& record);
    template <class A, class B> MSBufWrapper& operator>>(std::pair<A, B>& pair)
    {
        return *this >> pair.first >> pair.second;
    }

private:
    static_assert(std::endian::native == std::endian::little, "values are copied as they lie in memory");

    template <class T> MSBufWrapper& Push(T value)
    {
        PushBack(&value, sizeof(value));
        return *this;
    }
    template <class T> T Pop()
    {
        if constexpr (std::same_as<T, bool>)
            return Pop<uint8_t>() != 0;
        else
        {
            T value;
            PopBack(&value, sizeof(value));
            return value;
        }
    }
    MSBufWrapper& orThrow(bool loaded)
    {
        if (!loaded)
            throw Exception();
        return *this;
    }

    MSOctets* m_octets;
    size_t m_cursor = 0;
    size_t m_savedCursor = 0;
};

/// The same with a buffer of its own.
class MSOctetsStream : public MSBufWrapper
{
public:
    explicit MSOctetsStream(size_t capacity = 0) : MSBufWrapper(m_own), m_own(capacity) {}
    MSOctetsStream(const void* bytes, size_t count) : MSBufWrapper(m_own), m_own(bytes, count) {}
    MSOctetsStream(const MSOctetsStream&) = delete;
    MSOctetsStream& operator=(const MSOctetsStream&) = delete;

private:
    MSOctets m_own;
};
