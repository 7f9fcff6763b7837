#pragma once

#include "Game/Common/USER_PROPERTY_TYPE.h"

#include <string>

/// One price: an amount and its currency.
struct PayMethod
{
    PayMethod() = default;
    PayMethod(USER_PROPERTY_TYPE payCurrency, int amount) : price(amount), currency(payCurrency) {}
    bool operator==(const PayMethod&) const = default;

    int price = 0;
    USER_PROPERTY_TYPE currency = kPropertyInvaild;
};

/// What the player pays for what the catalogue, the server or a task prices so. Prices come through here once before
/// they are shown or taken, so that a rule on all of them is written in it. So do those that scripts read. Tokens are
/// the exception: the server counts them, too, so that a rule on their prices must also stand there.
PayMethod getPriceToPay(const PayMethod& listed);

// The same for one currency.

int getCoinsToPay(int listed);
int getGemsToPay(int listed);
int getTicketsToPay(int listed);

/// Whether the player has so many coins, gems, tickets or tokens.
bool canPay(const PayMethod& price);
/// The same for a purchase that the player has asked for: if not, he is told, and led to more.
bool checkFunds(const PayMethod& price);
/// Takes them. False when there are too few, and then nothing is taken.
bool pay(const PayMethod& price);
/// The same, and tells the player what he lacks.
bool payOrTell(const PayMethod& price);
/// "gems", as the player reads it.
const char* getCurrencyName(USER_PROPERTY_TYPE currency);
/// "5 gems".
std::string getPriceText(const PayMethod& price);
/// "-5 Coins", as it flies away.
std::string getSpentText(const PayMethod& price);
