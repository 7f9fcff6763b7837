#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <string>

namespace engine
{
class Dictionary;
class RenderTexture;
class String;
}

namespace Zentik
{
class IDataObject;
}

/// One player's farm in one round of the farm contest.
class CFarmContestEntry : public engine::Object
{
public:
    CFarmContestEntry();
    ~CFarmContestEntry() override;

    virtual int getRound() const { return m_round; }
    virtual void setRound(int round) { m_round = round; }
    virtual const std::string& getSnsid() const { return m_snsid; }
    virtual void setSnsid(const std::string& snsid) { m_snsid = snsid; }
    virtual const std::string& getMessage() const { return m_message; }
    virtual void setMessage(const std::string& message) { m_message = message; }

    /// Where it is kept, up to the last "/". Empty for an id that can't name a folder.
    std::string getFolder() const;
    /// Null while there is no picture.
    engine::String* getThumbnailPicPath() const;
    /// Writes nothing.
    bool saveThumbnial(engine::RenderTexture* texture) { return texture; }
    void parse(Zentik::IDataObject* data);
    void serialize(engine::Dictionary* out) const;

private:
    int m_round = 0;
    std::string m_snsid;
    std::string m_message;
    engine::Ref<engine::Array> m_mapItems;
    engine::Size m_mapSize;
};
