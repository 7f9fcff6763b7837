/*
 * Declares the panel for an advertised picture, which keeps its own copies of the ad's addresses,
 * file name and duration. create fills them in and runs init at once, so a new image address or
 * file set afterwards doesn't change the picture on show.
 */
#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Object;
}

/// Shows an advertised picture, which opens a page.
class CImageAdLayer : public CBaseLayer
{
public:
    /// Null while the picture isn't there yet.
    static CImageAdLayer* create(const std::string& imageUrl, const std::string& imageFile, const std::string& linkUrl,
                                 int showDuration);
    bool init() override;
    void onEnter() override;
    bool respondToBackBtn() override;

    virtual const std::string& getImageUrl() const { return m_imageUrl; }
    virtual void setImageUrl(const std::string& value) { m_imageUrl = value; }
    virtual const std::string& getImageFile() const { return m_imageFile; }
    virtual void setImageFile(const std::string& value) { m_imageFile = value; }
    virtual const std::string& getLinkUrl() const { return m_linkUrl; }
    // The link is read when the picture is pressed, so a value set before that still counts.
    virtual void setLinkUrl(const std::string& value) { m_linkUrl = value; }
    virtual int getShowDuration() const { return m_showDuration; }
    virtual void setShowDuration(int value) { m_showDuration = value; }

protected:
    void onMenuPressed(engine::Object* sender);
    void autoClose(float);

private:
    std::string m_imageUrl;
    std::string m_imageFile;
    std::string m_linkUrl;
    // The delay before autoClose, read in onEnter; 0 or less means no timer.
    int m_showDuration = 0;
};
