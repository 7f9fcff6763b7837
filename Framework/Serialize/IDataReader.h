#pragma once

#include <cstddef>
#include <vector>

namespace Zentik
{
class IDataObject;

/// Parses one document and owns its tree of nodes.
class IDataReader
{
public:
    virtual ~IDataReader() = default;

    /// False for a broken document.
    virtual bool parse(const char* data, size_t size) = 0;
    virtual bool parse(std::vector<char>* bytes) = 0;
    virtual IDataObject* getRootDataObject() = 0;
};
}
