/** Standard-time offsets. Labels ignore daylight saving, so that they are the same all year. */
const ZONES_BY_OFFSET = {
  '-11:00': 'Pacific/Niue Pacific/Pago_Pago',
  '-10:00': 'Pacific/Honolulu Pacific/Rarotonga Pacific/Tahiti',
  '-09:30': 'Pacific/Marquesas',
  '-09:00': 'America/Anchorage Pacific/Gambier',
  '-08:00': 'America/Los_Angeles America/Tijuana America/Vancouver America/Whitehorse Pacific/Pitcairn',
  '-07:00':
    'America/Dawson_Creek America/Denver America/Edmonton America/Hermosillo America/Mazatlan America/Phoenix America/Yellowknife',
  '-06:00':
    'America/Belize America/Chicago America/Costa_Rica America/El_Salvador America/Guatemala America/Managua America/Mexico_City America/Navajo America/Regina America/Tegucigalpa America/Winnipeg Pacific/Galapagos',
  '-05:00':
    'America/Bogota America/Cancun America/Guayaquil America/Havana America/Iqaluit America/Jamaica America/Lima America/Montreal America/Nassau America/New_York America/Panama America/Port-au-Prince America/Rio_Branco America/Toronto Pacific/Easter',
  '-04:30': 'America/Caracas',
  '-04:00':
    'America/Asuncion America/Barbados America/Boa_Vista America/Campo_Grande America/Cuiaba America/Curacao America/Grand_Turk America/Guyana America/Halifax America/La_Paz America/Manaus America/Martinique America/Port_of_Spain America/Porto_Velho America/Puerto_Rico America/Santo_Domingo America/Thule Atlantic/Bermuda',
  '-03:30': 'America/St_Johns',
  '-03:00':
    'America/Araguaina America/Argentina/Buenos_Aires America/Bahia America/Belem America/Cayenne America/Fortaleza America/Godthab America/Maceio America/Miquelon America/Montevideo America/Paramaribo America/Recife America/Santiago America/Sao_Paulo Antarctica/Palmer Antarctica/Rothera Atlantic/Stanley',
  '-02:00': 'America/Noronha Atlantic/South_Georgia',
  '-01:00': 'America/Scoresbysund Atlantic/Azores Atlantic/Cape_Verde',
  '+00:00':
    'Africa/Abidjan Africa/Accra Africa/Bissau Africa/Casablanca Africa/El_Aaiun Africa/Monrovia America/Danmarkshavn Atlantic/Canary Atlantic/Faroe Atlantic/Reykjavik Etc/GMT Europe/Dublin Europe/Lisbon Europe/London',
  '+01:00':
    'Africa/Algiers Africa/Ceuta Africa/Lagos Africa/Ndjamena Africa/Tunis Africa/Windhoek Europe/Amsterdam Europe/Andorra Europe/Belgrade Europe/Berlin Europe/Brussels Europe/Budapest Europe/Copenhagen Europe/Gibraltar Europe/Luxembourg Europe/Madrid Europe/Malta Europe/Monaco Europe/Oslo Europe/Paris Europe/Prague Europe/Rome Europe/Stockholm Europe/Tirane Europe/Vienna Europe/Warsaw Europe/Zurich',
  '+02:00':
    'Africa/Cairo Africa/Johannesburg Africa/Maputo Africa/Tripoli Asia/Amman Asia/Beirut Asia/Damascus Asia/Gaza Asia/Jerusalem Asia/Nicosia Europe/Athens Europe/Bucharest Europe/Chisinau Europe/Helsinki Europe/Kaliningrad Europe/Kiev Europe/Riga Europe/Sofia Europe/Tallinn Europe/Vilnius',
  '+03:00':
    'Africa/Khartoum Africa/Nairobi Antarctica/Syowa Asia/Baghdad Asia/Qatar Asia/Riyadh Europe/Istanbul Europe/Minsk Europe/Moscow',
  '+04:00': 'Asia/Baku Asia/Dubai Asia/Tbilisi Asia/Yerevan Europe/Samara Indian/Mahe Indian/Mauritius Indian/Reunion',
  '+04:30': 'Asia/Kabul',
  '+05:00':
    'Antarctica/Mawson Asia/Aqtau Asia/Aqtobe Asia/Ashgabat Asia/Dushanbe Asia/Karachi Asia/Tashkent Asia/Yekaterinburg Indian/Kerguelen Indian/Maldives',
  '+05:30': 'Asia/Calcutta Asia/Colombo',
  '+05:45': 'Asia/Katmandu',
  '+06:00': 'Antarctica/Vostok Asia/Almaty Asia/Bishkek Asia/Dhaka Asia/Omsk Asia/Thimphu Indian/Chagos',
  '+06:30': 'Asia/Rangoon Indian/Cocos',
  '+07:00': 'Antarctica/Davis Asia/Bangkok Asia/Hovd Asia/Jakarta Asia/Krasnoyarsk Asia/Saigon Indian/Christmas',
  '+08:00':
    'Antarctica/Casey Asia/Brunei Asia/Choibalsan Asia/Hong_Kong Asia/Irkutsk Asia/Kuala_Lumpur Asia/Macau Asia/Makassar Asia/Manila Asia/Shanghai Asia/Singapore Asia/Taipei Asia/Ulaanbaatar Australia/Perth',
  '+09:00': 'Asia/Dili Asia/Jayapura Asia/Pyongyang Asia/Seoul Asia/Tokyo Asia/Yakutsk Pacific/Palau',
  '+09:30': 'Australia/Adelaide Australia/Darwin',
  '+10:00':
    'Antarctica/DumontDUrville Asia/Magadan Asia/Vladivostok Australia/Brisbane Australia/Hobart Australia/Sydney Pacific/Chuuk Pacific/Guam Pacific/Port_Moresby',
  '+11:00': 'Pacific/Efate Pacific/Guadalcanal Pacific/Kosrae Pacific/Noumea Pacific/Pohnpei',
  '+11:30': 'Pacific/Norfolk',
  '+12:00':
    'Asia/Kamchatka Pacific/Auckland Pacific/Fiji Pacific/Funafuti Pacific/Kwajalein Pacific/Majuro Pacific/Nauru Pacific/Tarawa Pacific/Wake Pacific/Wallis',
  '+13:00': 'Pacific/Apia Pacific/Enderbury Pacific/Fakaofo Pacific/Tongatapu',
  '+14:00': 'Pacific/Kiritimati',
};

/** Each zone's offset from GMT, such as "+05:45". */
export const offsets: ReadonlyMap<string, string> = new Map(
  Object.entries(ZONES_BY_OFFSET).flatMap(([offset, zones]) => zones.split(' ').map((zone) => [zone, offset])),
);
