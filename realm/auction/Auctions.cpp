/*
 * Runs the auction house, from putting up an item to paying out. Whoever looks at the auctions or
 * acts on them first goes through houseOf, which lets the residents catch up and closes what is
 * over. An item leaves the bag when it is listed and the whole offer is paid in with the bid; both
 * come out again through deliver, by mail to a player or into the balance of the residents.
 * afterBid alone works out how an auction stands, on a copy, so a bid can be checked by refusalOf
 * before bid carries it out.
 */
#include "realm/auction/Auctions.h"

#include <algorithm>
#include <limits>

#include "realm/ByBeat.h"
#include "realm/Days.h"
#include "realm/auction/AmongPlayers.h"
#include "realm/auction/AuctionOthers.h"
#include "realm/item/Bag.h"
#include "realm/mail/Mail.h"
#include "realm/people/People.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// What an account reads of its auctions, the newest first.
struct AuctionNotes {
  static constexpr auto NAME = "auctionNotes";
  static constexpr size_t KEPT = 50;
  std::vector<AuctionNote> sales, bids;
  int32_t spent = 0;     // for what was won; the next beat counts it as diamonds spent
  int32_t regained = 0;  // from other players: whoever spends that here has only passed it on
  FIELDS(sales, bids, spent, regained)

  static void add(std::vector<AuctionNote>& notes, AuctionNote note) {
    // The newest goes in front, so the one that falls off the end is the oldest. One note comes at
    // a time, so dropping one is enough.
    notes.insert(notes.begin(), std::move(note));
    if (notes.size() > KEPT) notes.pop_back();
  }
};

std::string nameOf(const Auction& auction) {
  const ItemTemplate* item = valueAt(itemTemplates(), auction.shown.entryId);
  return item ? item->name : "";
}

void deliver(Realm& realm, const Trader& to, MailTitle title, const std::vector<engine::Value>& values,
             const std::vector<Prize>& goods) {
  // Residents have neither mail nor a bag. What they get only changes their common balance, and
  // the title and values are not used.
  if (to.isPlayer()) return sendMail(realm, to.account, title, values, goods);
  for (const Prize& item : goods) auctionHouse(realm).book(item.entry, item.count);
}

// The seller and who led until now read of a bid.
void tellOfBid(Realm& realm, const Auction& auction, const AuctionNote& bid) {
  // The leader here is still the one before the bid, so this has to run before the auction is
  // changed.
  for (const Trader* reader : {&auction.seller, &auction.leader})
    if (reader->isPlayer()) AuctionNotes::add(realm.account(reader->account).part<AuctionNotes>().bids, bid);
}

void end(Realm& realm, const Auction& auction, int64_t now) {
  const auto& [shown, seller, leader, percent, held, raises] = auction;
  const std::string item = nameOf(auction);
  // Nobody has bid, so only the item goes back, and no sale is noted.
  if (!leader.id) return deliver(realm, seller, MAIL_UNSOLD, {item}, {{shown.entryId, 1}});
  // The share is rounded down in favour of the seller: 5 percent of 250 are 12, and he gets 238.
  const int price = shown.curPrize, share = price * percent / 100;
  deliver(realm, seller, MAIL_SOLD, {item, price, share}, {{DIAMONDS, price - share}});
  // The winner pays the price, not his limit. With 300 held and a price of 250, 50 come back with
  // the item.
  deliver(realm, leader, MAIL_WON, {item, price}, {{shown.entryId, 1}, {DIAMONDS, held - price}});
  auctionHouse(realm).book(DIAMONDS, share);
  noteSale(realm, auction);
  // Counted only now that the price is final. The account may be away; its next beat picks the sum
  // up.
  if (leader.isPlayer()) realm.account(leader.account).part<AuctionNotes>().spent += price;
  if (!seller.isPlayer()) return;
  AuctionNotes& notes = realm.account(seller.account).part<AuctionNotes>();
  AuctionNotes::add(notes.sales, {shown.entryId, shown.endTime, leader.name, price});
  // From another player the seller regains what he really got. A resident's payment counts in
  // full, with the house's share, as othersStillPay also counts open bids in full.
  if (leader.isPlayer())
    notes.regained += price - share;
  else
    paidByOthers(realm, seller, now) += price;
}

const ByBeat<G2C_AUCTION_ITEM_LIST> LIST_OF_ALL;

G2C_AUCTION_ITEM_LIST listOf(Realm& realm) {
  G2C_AUCTION_ITEM_LIST list;
  for (const auto& [shown, seller, leader, percent, held, raises] : auctionHouse(realm).auctions) {
    AuctionRecord& record = list.items.emplace_back(shown);
    // Only the copy that is sent gets the new name; the house keeps the one from the listing.
    if (seller.isPlayer()) record.owner = realm.account(seller.account).part<Hero>().name;  // as it is now
  }
  std::ranges::stable_sort(list.items, {}, &AuctionRecord::endTime);  // what is gone soon stands first
  return list;
}

// The house as it is now, with all that the others have done since somebody looked last.
AuctionHouse& houseOf(Session& session) {
  // The residents' moves come first, each at its own time. Then what ended between their last move
  // and now is closed.
  letOthersTrade(session.realm);
  endAuctions(session.realm, session.realm.now());
  return auctionHouse(session.realm);
}

Trader traderOf(Session& session) { return {heroId(session), session.name, session.part<Hero>().name}; }

// A bid may come back: only the price that was paid in the end counts as spent. Nor does what another player has paid,
// or two friends could sell one thing to and fro for the rewards.
const Beat LIVE(+[](Session& session) {
  // Has to come first, since auctions that end here still add to the spent and regained that are
  // read below.
  houseOf(session);
  AuctionNotes& notes = session.part<AuctionNotes>();
  // With 500 spent and 200 regained, 300 count as spent. With 100 spent and 200 regained nothing
  // counts, and 100 stay for later.
  const int spent = std::exchange(notes.spent, 0), passedOn = std::min(spent, notes.regained);
  notes.regained -= passedOn;
  if (spent > passedOn) DiamondNews::tell(session, DiamondMove::SPENT, spent - passedOn);
});

const Gated<C2G_AUCTION_ON_SHELF, C2G_AUCTION_ITEM_PRIZE> GATE(GuideFuncDefine::FIELD_FUNC_JIAOYI);

const Answer LIST(+[](Session& session, const C2G_AUCTION_ITEM_LIST&) {
  houseOf(session);
  session.send(listOf(session.realm));
});

const Answer SELL(+[](Session& session, const C2G_AUCTION_ON_SHELF& message) {
  AuctionHouse& house = houseOf(session);
  const ItemRecord* piece = session.part<Bag>().find(message.itemUid);
  const auto* item = piece ? valueAt(auctionItems(), piece->entry) : nullptr;
  const AuctionTime* time = findBy(AUCTION_TIMES, &AuctionTime::hours, message.sellTime);
  // A first price equal to the final one is refused as well, for endAuctions would close such an
  // auction at once, without a buyer.
  if (!item || !time || piece->isBound() || piece->isWorn() || piece->deadline_time ||
      message.basePrize < item->minPrize || message.basePrize > MOST_ASKED ||
      (item->maxPrize && message.basePrize >= item->maxPrize))
    return session.result(RESULT_AUCTION_REFUSED);
  if (message.basePrize + item->step() > PLAYERS_PAY_A_DAY)  // nobody could bid
    return session.result(RESULT_AUCTION_TOO_DEAR, {std::to_string(PLAYERS_PAY_A_DAY)});
  if (session.part<Bag>().money(DIAMONDS) < item->charge_n) return session.result(RESULT_NO_DIAMONDS);
  const Trader seller = traderOf(session);
  const int64_t now = session.realm.now();
  // More than others ever pay is too dear, not too late. Where they have nothing left for him until it ends, it costs
  // nothing.
  const int offer = offerOf({.shown = {.entryId = item->entryId, .curPrize = message.basePrize}}, 1);
  // Late means that residents would pay this much for the item, but that their limit for this
  // seller is used up by payments and open bids.
  const bool isLate = offer <= item->othersPay && offer > othersStillPay(session.realm, seller, now);
  // An auction that ends on a later day costs the usual charge, because the residents' limit is
  // new by then.
  const int charge = isLate && dayAt(now + time->hours * 3600) == dayAt(now) ? 0 : item->charge;
  // Nothing has moved before this, so a player who cannot pay keeps his item.
  if (!pay(session, {.diamonds = charge})) return;
  house.book(DIAMONDS, charge);
  // From here on piece may point to nothing, while item belongs to the table of rules and can
  // still be used.
  take(session, message.itemUid, 1);
  house.list(seller, item->entryId, message.basePrize, *time, now);
  isLate ? session.result(RESULT_AUCTION_LATE, {std::to_string(PLAYERS_PAY_A_DAY)})
         : session.result(RESULT_AUCTION_LISTED);
  sendAuctions(session.realm);
});

const Answer BID(+[](Session& session, const C2G_AUCTION_ITEM_PRIZE& message) {
  // The list goes out with each refusal, so the player sees the house as it is and not as he
  // remembers it.
  const auto refuse = [&](int code, std::vector<std::string> arguments = {}) {
    session.send(listOf(session.realm));
    session.result(code, std::move(arguments));
  };
  Auction* auction = nullptr;
  // The pointer leads into the vector of auctions. Nothing may add or remove one until the last
  // use of it below.
  for (Auction& each : houseOf(session).auctions)
    if (each.shown.uId == message.itemUid) auction = &each;
  if (!auction) return refuse(RESULT_AUCTION_GONE);
  const Trader bidder = traderOf(session);
  if (auction->leader.id == bidder.id) return refuse(RESULT_AUCTION_LEADING);
  if (message.addPrize < 1 || message.addPrize > MOST_BID_STEPS || auction->seller.id == bidder.id)
    return refuse(RESULT_AUCTION_REFUSED);
  // The steps are counted from the price that the player saw. If somebody has bid since, the same
  // steps would cost more than he agreed to.
  if (auction->shown.curPrize != message.curPrize) return refuse(RESULT_AUCTION_MOVED);
  const int offer = offerOf(*auction, message.addPrize);
  // The whole offer has to be there, even if the price will stay below it, because all of it is
  // held.
  if (session.part<Bag>().money(DIAMONDS) < offer) return refuse(RESULT_NO_DIAMONDS);
  const int64_t now = session.realm.now();
  const bool raises = message.isAutoPrize == 1;
  // The limits for the day are checked on the auction as it would be, price, leader and end
  // included.
  const Refusal limit = refusalOf(session.realm, afterBid(*auction, bidder, offer, raises, now), bidder);
  if (limit.result) return refuse(limit.result, {std::to_string(limit.most)});
  if (bid(session.realm, *auction, bidder, offer, raises, now)) {
    session.part<Bag>().earn(DIAMONDS, -offer);
    sendHero(session);
    // An offer that reaches the final price has set the end to now.
    const bool buys = auction->shown.endTime <= now;
    session.result(buys ? RESULT_AUCTION_BOUGHT : RESULT_AUCTION_BID, {std::to_string(auction->shown.curPrize)});
  } else {
    // The leader's limit was at least as high. The bidder pays nothing, but the price has gone up.
    session.result(RESULT_AUCTION_TOPPED);
  }
  // Closes the auction if it was just bought, so the winner has his mail at once. The pointer is
  // not used after this.
  endAuctions(session.realm, now);
  sendAuctions(session.realm);
});

const Answer MY_BIDS(+[](Session& session, const C2G_AUCTION_QUERY_MY_BUY_LIST&) {
  G2C_AUCTION_QUERY_MY_BUY_LIST list;
  // What is held and whether the house raises are told to the leader alone; the common list leaves
  // them out.
  for (const auto& [shown, seller, leader, percent, held, raises] : houseOf(session).auctions)
    if (leader.id == heroId(session))
      list.bids.push_back({shown.entryId, shown.basePrize, shown.curPrize, held, raises, shown.endTime});
  session.send(list);
});

const Answer SALES(+[](Session& session, const C2G_AUCTION_RECORD_LIST&) {
  session.send(G2C_AUCTION_RECORD_LIST{session.part<AuctionNotes>().sales});
});

const Answer BIDS(+[](Session& session, const C2G_AUCTION_ADD_PRIZE_RECORD&) {
  session.send(G2C_AUCTION_ADD_PRIZE_RECORD{session.part<AuctionNotes>().bids});
});

}  // namespace

AuctionHouse& auctionHouse(Realm& realm) { return realm.common().part<AuctionHouse>(); }

const std::map<int, AuctionHouseItemConfig>& auctionItems() {
  static const auto items =
      rowsBy(&AuctionHouseItemConfig::entryId, tableRows<AuctionHouseItemConfig>("Deal/AuctionHouseItemConfig.csv"));
  return items;
}

void AuctionHouse::book(int entry, int64_t gained) {
  // An entry is made when something is first booked. The count may fall below zero, as when
  // residents put up what they never gained.
  Balance* balance = findBy(others, &Balance::entry, entry);
  if (!balance) balance = &others.emplace_back(Balance{entry, 0});
  balance->count += gained;
}

void AuctionHouse::list(const Trader& seller, int entry, int price, const AuctionTime& time, int64_t now) {
  // The number is raised first, so ids begin at 1 and are not used twice. Base and current price
  // start out equal.
  auctions.push_back({.shown = {++lastId, entry, seller.name, price, price, 0, now + time.hours * 3600},
                      .seller = seller,
                      .percent = time.percent});
}

// Whoever offers so much has the item at once.
static int finalPriceOf(const Auction& auction) {
  const auto* item = valueAt(auctionItems(), auction.shown.entryId);
  // Without a final price the largest int stands in, so that comparisons and minimums need no case
  // of their own.
  return item && item->maxPrize ? item->maxPrize : std::numeric_limits<int>::max();
}

int offerOf(const Auction& auction, int steps) {
  const auto* item = valueAt(auctionItems(), auction.shown.entryId);
  // At 90, with a step of 10 and a final price of 100, three steps give 100 and not 120. An
  // unknown item stays at its price.
  return std::min(auction.shown.curPrize + (item ? item->step() * steps : 0), finalPriceOf(auction));
}

Auction afterBid(Auction auction, const Trader& bidder, int offer, bool raises, int64_t now) {
  const auto* item = valueAt(auctionItems(), auction.shown.entryId);
  const int step = item ? item->step() : 0, last = finalPriceOf(auction);
  int32_t& price = auction.shown.curPrize;
  const bool isLed = auction.leader.id != 0, buys = offer >= last;
  // The leader stays if he holds as much or more, so a tie is his. With 200 held and a step of 10,
  // an offer of 150 makes the price 160, and one of 195 makes it 200.
  if (isLed && offer <= auction.held) {
    price = std::min({auction.held, offer + step, last});
    return auction;
  }
  // With raises the price goes only one step above what the last leader held: 300 against 200
  // gives 210, and 300 stay held. Otherwise the whole offer is the price.
  price = raises && !buys ? std::min(offer, (isLed ? auction.held : price) + step) : offer;
  if (buys) auction.shown.endTime = now;
  auction.leader = bidder;
  auction.shown.curPlyaer = bidder.id;
  auction.held = offer;
  auction.raises = raises;
  return auction;
}

bool bid(Realm& realm, Auction& auction, const Trader& bidder, int offer, bool raises, int64_t now) {
  tellOfBid(realm, auction, {auction.shown.entryId, now, bidder.name, offer});
  const Auction before = std::exchange(auction, afterBid(auction, bidder, offer, raises, now));
  // The house has bid for the old leader, and only the price has changed. The caller must not take
  // any diamonds.
  if (auction.leader.id != bidder.id) return false;
  // All that the last leader paid in goes back, not just the price he led with.
  if (before.leader.id) deliver(realm, before.leader, MAIL_OUTBID, {nameOf(before)}, {{DIAMONDS, before.held}});
  return true;
}

// An update may have lowered a final price, and no later bid may be below the last one.
void endAuctions(Realm& realm, int64_t now) {
  // Finished auctions leave the house before they are paid out, so no sum over the open ones
  // counts them a second time.
  std::vector<Auction> over;
  std::erase_if(auctionHouse(realm).auctions, [&](const Auction& auction) {
    if (auction.shown.endTime > now && auction.shown.curPrize < finalPriceOf(auction)) return false;
    over.push_back(auction);
    return true;
  });
  for (const Auction& auction : over) end(realm, auction, now);
  if (!over.empty()) sendAuctions(realm);
}

void sendAuctions(Realm& realm) {
  // One list serves all, as nothing in it depends on who reads it.
  const G2C_AUCTION_ITEM_LIST list = listOf(realm);
  for (Session* player : realm.players) player->send(list);
}

}  // namespace realm
