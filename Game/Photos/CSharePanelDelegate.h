#pragma once

#include "Game/Photos/CSharePanel.h"

namespace engine
{
class Image;
}

/// Shares a picture or a link by messenger or on the social network.
class CSharePanelDelegate : public ISharePanelDelegate, public engine::has_slots
{
public:
    enum SHARETYPE : int
    {
        SHARETYPE_IMAGE = 0,
        SHARETYPE_LINK = 1
    };

    /// Both may be null. Without a picture the farm is taken when it is needed.
    explicit CSharePanelDelegate(engine::Image* image = nullptr, const char* message = nullptr);
    explicit CSharePanelDelegate(SHARETYPE type);
    CSharePanelDelegate(const std::string& title, const std::string& text, const std::string& link,
                        const std::string& picture, const std::string& extra);
    ~CSharePanelDelegate() override;

    /// Takes a picture of a node, of the farm for null.
    void captureScreen(engine::Node* node);
    engine::Image* getImage() const { return m_image.get(); }

    engine::Sprite* getFirstIcon() override;
    engine::Sprite* getSecondIcon() override;
    std::string getFirstTips() override;
    std::string getSecondTips() override;
    void onFirstBtnClicked() override;
    void onSecondBtnClicked() override;
    void onCleanup() override;

    void shareToMessenger();
    void shareToFb();
    void shareImgToFb();
    void shareLinkContentToFb();
    void onShareToFb(bool success);
    void closeOwner();

private:
    /// The picture to share, taken now where there is none yet.
    engine::Image* getOrTakeImage();

    SHARETYPE m_type = SHARETYPE_IMAGE;
    engine::Ref<engine::Image> m_image;
    std::string m_title;
    std::string m_text;
    std::string m_link;
    std::string m_picture;
    std::string m_extra;
    std::string m_message;
};
