/** The back end stands in Vietnam, wherever this machine is. Imported first: all that follows reads the zone. */
process.env.TZ = 'Asia/Ho_Chi_Minh';
