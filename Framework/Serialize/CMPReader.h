/*
 * Keeps one unpacked document together with what it rests on: the bytes, the zone, the unpacked
 * object and the root node that callers get.
 */
#pragma once

#include "Framework/Serialize/CMPObject.h"
#include "Framework/Serialize/IDataReader.h"

struct msgpack_zone;

namespace Zentik
{
/// Unpacks a MessagePack document. The root is null until one has been unpacked.
class CMPReader : public IDataReader
{
public:
    CMPReader();
    ~CMPReader() override;

    bool parse(const char* data, size_t size) override;
    bool parse(std::vector<char>* bytes) override;
    IDataObject* getRootDataObject() override { return m_root.get(); }

private:
    struct ZoneEnd
    {
        void operator()(msgpack_zone* zone) const;
    };
    void unpack(const char* data, size_t size);

    // Members are destroyed from the last to the first, so the root node goes first and the bytes
    // go last.
    std::vector<char> m_bytes;
    std::unique_ptr<msgpack_zone, ZoneEnd> m_zone;
    std::unique_ptr<msgpack_object> m_object;
    std::unique_ptr<CMPObject> m_root;
};
}
