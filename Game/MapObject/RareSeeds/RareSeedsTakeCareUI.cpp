/*
 * Defines the care sign's menu and the sign with its panel. The sign is a Node, and init() and
 * onExit() pass on to Node, so the base decides whether the set-up succeeded. The touch handlers,
 * the panel steps and the replies to help requests run the NOT_BUILT_YET marker and give a fixed
 * answer where one is due. They do not call one another, and the plant, the list of helpers and
 * the touch flag keep the values they were built with, save that the header's onTouchMove() sets
 * the flag.
 */
#include "Game/MapObject/RareSeeds/RareSeedsTakeCareUI.h"

#include "Engine/Platform/NotBuiltYet.h"

MenuExForClickPos* MenuExForClickPos::createWithArray(engine::Array*)
{
    NOT_BUILT_YET;
    // Check the result before adding the menu to a node, since nullptr is a possible answer.
    return nullptr;
}

bool MenuExForClickPos::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MenuExForClickPos::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The plant is not read here, so m_plant keeps its default value. The helper list starts empty and
// m_isTouchMoved starts false from its initialiser in the header.
RareSeedsTakeCareUI::RareSeedsTakeCareUI(RareSeedsPlant*)
{
    NOT_BUILT_YET;
}

RareSeedsTakeCareUI::~RareSeedsTakeCareUI() = default;

bool RareSeedsTakeCareUI::init()
{
    NOT_BUILT_YET;
    // The result of Node::init() is passed on unchanged, so a failure in the base reaches whoever
    // called init().
    return Node::init();
}

void RareSeedsTakeCareUI::onExit()
{
    NOT_BUILT_YET;
    // The base runs after everything above it; without this line Node would not hear of the exit,
    // because the override takes its place.
    Node::onExit();
}

bool RareSeedsTakeCareUI::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void RareSeedsTakeCareUI::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool RareSeedsTakeCareUI::isClicked(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool RareSeedsTakeCareUI::isClickedAll(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

int RareSeedsTakeCareUI::onTouchBegan(engine::Touch*)
{
    NOT_BUILT_YET;
    // Zero is the answer that the header ties to the pot, so it means a hit and not a failure.
    // Test for -1 to find a miss: a plain truth test would read the two the wrong way round.
    return 0;
}

int RareSeedsTakeCareUI::onTouchEnd(const engine::Point&)
{
    NOT_BUILT_YET;
    return 0;
}

void RareSeedsTakeCareUI::clickSmallPanel()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::menuItemClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::showSamllPanel(bool)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::showSamllPanelNext()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::showBigOver()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::respondForSelf()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::slideTakeCarePlant()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::useNeighbor(bool, int)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::useFluidByCount(int)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::useFluidByCountBackEnd(int)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::useFluidNeededAndUpstage()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::upstage()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::respondForNeighborSucceed(int)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::respondForNeighborFailed(int, const std::string&)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::addExpForHelpingNeighbor()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::removeThisNeighborUI()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::removeThisNode(engine::Node*)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::getHelpInfo()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::initSmallBack()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::addForSmallBack()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::updateSmallBack()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::initPanelBack()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::addForBiggerBack()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::setBigPanelScale()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::updateNeighborIcon()
{
    NOT_BUILT_YET;
}

// The header gives the count a default of 0, so a call without an argument is the same as
// updateFluidCount(0).
void RareSeedsTakeCareUI::updateFluidCount(int)
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::addNameAndNumLabel()
{
    NOT_BUILT_YET;
}

void RareSeedsTakeCareUI::updateFluidCountLabel()
{
    NOT_BUILT_YET;
}
