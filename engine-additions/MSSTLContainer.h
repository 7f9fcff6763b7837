#pragma once

#include "engine-additions/MSBufWrapper.h"
#include "engine-additions/MSSerialize.h"

#include <map>
#include <vector>

/// Writes and reads a standard container as a record: a count of 4 bytes, then each element. Maps go in the order of
/// their keys; of entries with the same key the first one counts.
template <class Container> class MSSTLContainer : public MSSerialize
{
public:
    /// The container must last as long.
    explicit MSSTLContainer(Container& container) : m_container(container) {}

    MSBufWrapper& Save(MSBufWrapper& buffer) const override
    {
        buffer << static_cast<uint32_t>(m_container.size());
        for (const auto& element : m_container)
            buffer << element;
        return buffer;
    }

    bool Load(MSBufWrapper& buffer) override
    {
        uint32_t count = 0;
        if (!buffer.Load(count))
            return false;
        if constexpr (std::is_const_v<Container>)
            return false;
        else
            for (; count > 0; --count)
                if (!loadElement(buffer, m_container))
                    return false;
        return true;
    }

private:
    template <class T> static bool loadElement(MSBufWrapper& buffer, std::vector<T>& vector)
    {
        return buffer.Load(vector.emplace_back());
    }
    template <class K, class V> static bool loadElement(MSBufWrapper& buffer, std::map<K, V>& map)
    {
        std::pair<K, V> entry;
        return buffer.Load(entry) && (map.insert(std::move(entry)), true);
    }

    Container& m_container;
};

template <class Container> MSSTLContainer<Container> HandleContainer(Container& container)
{
    return MSSTLContainer<Container>(container);
}
