#pragma once

class MSBufWrapper;

/// The base of records that save themselves to bytes and files. A record has no length or type in front of it.
class MSSerialize
{
public:
    virtual ~MSSerialize() = default;

    virtual MSBufWrapper& Save(MSBufWrapper& buffer) const = 0;
    /// For `buffer >> record`. Reads nothing here.
    virtual MSBufWrapper& LoadStream(MSBufWrapper& buffer) { return buffer; }
    /// False when the bytes end too soon or make no sense.
    virtual bool Load(MSBufWrapper& buffer) = 0;

    bool SaveBinFile(const char* path) const;
    bool LoadBinFile(const char* path);
};
