/*
 * Carries a record to and from a file through a temporary stream, with the layout of the bytes
 * left to the record's own Save and Load.
 */
#include "engine-additions/MSSerialize.h"

#include "Engine/Files/Files.h"
#include "engine-additions/MSBufWrapper.h"

bool MSSerialize::SaveBinFile(const char* path) const
{
    MSOctetsStream buffer;
    try
    {
        Save(buffer);
    }
    catch (const MSBufWrapper::Exception&)
    {
        // The file has not been touched yet at this point.
        return false;
    }
    return engine::Files::replace(path, {buffer.Data(), buffer.Size()});
}

bool MSSerialize::LoadBinFile(const char* path)
{
    std::string bytes;
    if (!engine::Files::read(engine::Files::fullPath(path), bytes) || bytes.empty())
        return false;
    MSOctetsStream buffer(bytes.data(), bytes.size());
    return Load(buffer);
}
