/*
 * Builds a speech bubble whose speaker is a framed head, chosen by the name of its picture. init()
 * joins frame and head in one square holder, passes that to the base class as the figure, and then
 * adds the panel. The head can be shifted afterwards, and scripts reach the same calls through the
 * binding at the end.
 */
#include "Game/Guides/CGranpaGuideTipLayer.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
// Set on the head in init() and looked up again in adjustHeadAnchor(), so both must use the same
// number.
constexpr int headTag = 110011;
}

CGranpaGuideTipLayer* CGranpaGuideTipLayer::create(const char* headFrame)
{
    return engine::make<CGranpaGuideTipLayer>(headFrame ? headFrame : "noviceguide_panel_grandpa.png");
}

CGranpaGuideTipLayer::~CGranpaGuideTipLayer() = default;

bool CGranpaGuideTipLayer::init(const char* headFrame)
{
    if (!Layer::init())
        return false;
    loadTextureSheet("questui.plist");
    loadTextureSheet("Guide.plist");
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const float side = getApp()->getGraphicsContext()->adjustedScale(100);
    engine::Node* const holder = engine::Node::create();
    holder->setContentSize({side, side});
    holder->setAnchorPoint({0.5f, 0.5f});
    m_pBg = textures->spriteWithFrameNameSafe("noviceguide_panel_face.png");
    m_pBg->setPosition(side / 2, side / 2);
    holder->addChild(m_pBg);
    m_pHead = textures->spriteWithFrameNameSafe(headFrame);
    m_pHead->setPosition(side / 2, side / 2);
    // Makes the head three quarters as wide as its frame, whatever the picture's size: a frame of
    // 80 and a head of 120 give 0.75 * 80 / 120 = 0.5.
    const float fitting = 0.75f * m_pBg->getContentSize().width / m_pHead->getContentSize().width;
    m_pHead->setScale(fitting);
    // A negative scale mirrors the head. It has to follow setScale(), which sets both axes and
    // would undo the mirroring.
    m_pHead->setScaleX(-fitting);
    holder->addChild(m_pHead, 0, headTag);
    addFigure(holder);
    addPanel();
    return true;
}

// Moves the head within its frame, in parts of the picture's size, because the anchor is the point
// that sits on the head's position. Without a figure or a tagged head nothing happens.
void CGranpaGuideTipLayer::adjustHeadAnchor(float x, float y)
{
    if (engine::Node* const head = m_pNPCNode ? m_pNPCNode->childByTag(headTag) : nullptr)
        head->setAnchorPoint({x, y});
}

static const auto binding = engine::ScriptClass<CGranpaGuideTipLayer, CGuideTipLayer>("Game", "CGranpaGuideTipLayer")
                                .function("create", &CGranpaGuideTipLayer::create)
                                .method("init", engine::overload<const char*>(&CGranpaGuideTipLayer::init))
                                .method("adjustHeadAnchor", &CGranpaGuideTipLayer::adjustHeadAnchor)
                                .method("getBg", &CGranpaGuideTipLayer::getBg)
                                .method("getHead", &CGranpaGuideTipLayer::getHead);
